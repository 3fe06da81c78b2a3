import { Dimensions, Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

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

const window = Dimensions.get('window');
/** Of a phone's window the app leaves the part below the navigation bar free. */
const room = initialWindowMetrics && initialWindowMetrics.frame.height - initialWindowMetrics.insets.bottom;

/** The app's room as it was when the app started; later changes do not count. */
export const screenWidth = window.width;
export const screenHeight = room && room > 0 ? room : window.height;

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
