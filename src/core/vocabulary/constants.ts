import { Dimensions, Platform } from 'react-native';

export const numberConstants = { maxRecentSearches: 10 } as const;

/** How long a slide of a small carousel stays, in milliseconds like all times here. */
export const defaultCarouselTime = 5000;
/** How long a slide of a hero carousel stays, picture or film. */
export const carouselVideoTime = 10000;
export const socialStatsTime = 2000;
export const simplLoaderTime = 3000;

/** Products in one page of a list. */
export const globalPageLimit = 25;

/** Everything that is not iOS takes the Android road, the browser included. */
export const isIos = Platform.OS === 'ios';

/** The window as it was when the app started; later changes do not count. */
export const { width: screenWidth, height: screenHeight } = Dimensions.get('window');

export const monthNames = [
  'JANUARY',
  'FEBRUARY',
  'MARCH',
  'APRIL',
  'MAY',
  'JUNE',
  'JULY',
  'AUGUST',
  'SEPTEMBER',
  'OCTOBER',
  'NOVEMBER',
  'DECEMBER',
];
