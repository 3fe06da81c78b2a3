import { Dimensions, Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

export const numberConstants = { maxRecentSearches: 10 } as const;

/** Slide duration of small carousels. All times here are in milliseconds. */
export const defaultCarouselTime = 5000;
/** Slide duration of hero carousels, for images and videos. */
export const carouselVideoTime = 10000;
export const socialStatsTime = 2000;
export const simplLoaderTime = 3000;

/** Products in one page of a list. */
export const globalPageLimit = 25;

/** Every other platform, including the web, uses the Android code paths. */
export const isIos = Platform.OS === 'ios';

const { width, height } = Dimensions.get('window');
/** The usable height excludes the navigation bar. */
const room = initialWindowMetrics && initialWindowMetrics.frame.height - initialWindowMetrics.insets.bottom;

/** Measured once at startup, as on an upright phone: a browser may be opened sideways. */
export const screenWidth = Math.min(width, height);
export const screenHeight = room && room > 0 ? room : Math.max(width, height);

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
