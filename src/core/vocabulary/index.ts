export { getColor } from './colours';
export {
  carouselVideoTime,
  defaultCarouselTime,
  globalPageLimit,
  isIos,
  monthNames,
  numberConstants,
  screenHeight,
  screenWidth,
  simplLoaderTime,
  socialStatsTime,
} from './constants';
export { svgIconsName } from './icons';
export { blackDotLoader, dotLoader, imgUrls, paymentLoader, queltoXPerks, typSound } from './media';
export { navigationRoutes } from './routes';
export { sizeArray, sizeChartImages, sizeOrder } from './sizes';
export { keysOfAsyncStorage } from './storageKeys';
export { stringConstants } from './texts';
