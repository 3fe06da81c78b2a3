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

const window = Dimensions.get('window');
/** The usable height excludes the navigation bar. */
const room = initialWindowMetrics && initialWindowMetrics.frame.height - initialWindowMetrics.insets.bottom;

/** Measured once at startup; not updated on resize. */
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
