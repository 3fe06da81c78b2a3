/*
 * Builds the URLs of the app's sound, loading animations and still images by joining a file path
 * to one of two base URLs from the network settings. The join puts nothing in between, so each
 * base has to end with a slash. The strings are made once, when the module loads, so a base that
 * changed later would not reach them.
 */
import { appAssetsBaseUrl, perksVideoUrl, storeFilesBaseUrl } from '#/net/settings';

export const typSound = `${appAssetsBaseUrl}typ-sound.mp3`;
export const paymentLoader = `${appAssetsBaseUrl}app_assets/payment_loader.gif`;
export const dotLoader = `${appAssetsBaseUrl}app_assets/dot_loader.gif`;
export const blackDotLoader = `${storeFilesBaseUrl}files/black_dot_loader.gif?v=1738069697`;
/**
 * Passed on whole under another name, with no base in front, so the setting has to hold the
 * complete URL.
 */
export const queltoXPerks = perksVideoUrl;

/** Static images, whose URLs do not come from API data. */
export const imgUrls = {
  appUpdate: `${appAssetsBaseUrl}app_assets/app_update.jpg`,
  errorFallback: `${appAssetsBaseUrl}app_assets/crashfallback_11zon.jpg`,
  cart: `${appAssetsBaseUrl}app_assets/error_screens/empty_bag.png`,
  wishlist: `${appAssetsBaseUrl}app_assets/error_screens/empty_wishlist.png`,
  plp: `${appAssetsBaseUrl}app_assets/error_screens/empty_plp.png`,
  pdp: `${appAssetsBaseUrl}app_assets/error_screens/empty_pdp.png`,
  search: `${appAssetsBaseUrl}app_assets/error_screens/empty_search.png`,
  logoLoader: `${storeFilesBaseUrl}files/Loading_black_1.gif?v=1735647533`,
  logoDarkLoader: `${storeFilesBaseUrl}files/Loading_white_1.gif?v=1735825575`,
  noCoinsX: `${storeFilesBaseUrl}files/Coin_Transparent.png?v=1735824416`,
  scratchCard: `${storeFilesBaseUrl}files/scratch_card.png?v=1737789117`,
  queltoXPerksThumbnail: `${storeFilesBaseUrl}files/Thumbnail_1.jpg?v=1737961662`,
  streaksGiftPLP: `${storeFilesBaseUrl}files/Gift_Background.jpg?v=1739344947`,
  cartPageGiftBannerUrl: `${storeFilesBaseUrl}files/gift_background_806a001b-fd04-4933-b59d-d47caecafcd7.jpg?v=1752753195`,
  typPageQueltoXBanner: `${storeFilesBaseUrl}files/bg_queltox.png?v=1753179183`,
} as const;
