import { Platform } from 'react-native';
import { expo } from '../../app.json';

const pageOrigin =
  Platform.OS === 'web' ? (globalThis as { location?: { origin: string } }).location?.origin : undefined;

/** Paths are appended with a slash of their own. */
const withoutSlash = (url: string) => url.replace(/\/+$/, '');

/**
 * External URLs, each configurable at build time by an environment variable; an empty one counts as none. By default
 * one host serves them all: the page's origin on the web, or the computer's port 8080 from an Android emulator.
 */
const oneMachine = withoutSlash(process.env.EXPO_PUBLIC_SERVICES_URL || pageOrigin || 'http://10.0.2.2:8080');
const baseUrl = (given: string | undefined, path: string) => withoutSlash(given || `${oneMachine}/${path}`);

export const apiBaseUrl = baseUrl(process.env.EXPO_PUBLIC_MAIN_API_URL, 'main');
export const adminApiBaseUrl = baseUrl(process.env.EXPO_PUBLIC_ADMIN_API_URL, 'admin');
export const newApiBaseUrl = baseUrl(process.env.EXPO_PUBLIC_NEWER_API_URL, 'newer');
export const CustomerSupportApiBaseUrl = baseUrl(process.env.EXPO_PUBLIC_SUPPORT_API_URL, 'support');
export const NotificationsApiBaseUrl = baseUrl(
  process.env.EXPO_PUBLIC_NOTIFICATIONS_API_URL,
  'notifications',
);
export const capEndpoint = baseUrl(process.env.EXPO_PUBLIC_CAPTCHA_URL, 'captcha/cap');
export const remoteConfigUrl = process.env.EXPO_PUBLIC_REMOTE_CONFIG_URL || `${oneMachine}/remote-config`;

/** The stand-ins of the payment gateway and of the pay-later provider's pages. */
export const gatewayUrl = baseUrl(process.env.EXPO_PUBLIC_GATEWAY_URL, 'gateway');
export const providerPagesUrl = `${oneMachine}/providers/`;

/** Search by photo. */
export const apiBaseVisenzeUrl =
  process.env.EXPO_PUBLIC_IMAGE_SEARCH_URL || `${oneMachine}/image-search/v1/product/search_by_image`;
export const visenzeKeys = {
  app_key: process.env.EXPO_PUBLIC_IMAGE_SEARCH_KEY || 'b7e1f09ac35d2e48f6a0c9b71d5e3fa8',
  placement_id: process.env.EXPO_PUBLIC_IMAGE_SEARCH_PLACEMENT || '3130',
};

/** Identifies this app to the API. */
export const clientId = process.env.EXPO_PUBLIC_CLIENT_ID || 'harbor_lumens';

/** Base URLs of the app's static images and videos; both end with a slash. */
export const appAssetsBaseUrl = process.env.EXPO_PUBLIC_APP_ASSETS_URL || `${oneMachine}/media/assets/`;
export const storeFilesBaseUrl = process.env.EXPO_PUBLIC_STORE_FILES_URL || `${oneMachine}/media/store/`;
export const perksVideoUrl =
  process.env.EXPO_PUBLIC_PERKS_VIDEO_URL ||
  `${oneMachine}/media/store/videos/c/o/v/4cbc2900b88440ea9f4eccbf710f8732.mp4`;

/** The gift-card banner and the images of the built-in card styles; ends with a slash. */
export const giftCardImagesUrl =
  process.env.EXPO_PUBLIC_GIFT_CARD_IMAGES_URL || `${storeFilesBaseUrl}gift_cards/`;

/** Image in the notification prompt. */
export const nudgePictureUrl =
  process.env.EXPO_PUBLIC_NUDGE_PICTURE_URL || `${appAssetsBaseUrl}app_assets/notification_nudge.jpg`;

/** The app's store listings, for the update prompt. */
const storePages = {
  android:
    process.env.EXPO_PUBLIC_PLAY_STORE_URL ||
    `https://play.google.com/store/apps/details?id=${expo.android.package}`,
  ios: process.env.EXPO_PUBLIC_APP_STORE_URL || 'https://apps.apple.com/app/quelto',
};
export const storePage = Platform.OS === 'ios' ? storePages.ios : storePages.android;

/** The government's helpline page, which the privacy policy links to. */
export const cyberCrimeUrl = process.env.EXPO_PUBLIC_CYBER_CRIME_URL || 'https://cybercrime.gov.in';

/** Substring that identifies URLs of the image host that supports resizing. */
export const pictureHostMark = process.env.EXPO_PUBLIC_PICTURE_HOST || '/media/';

/** The retailer's two web domains, whose links open the app (see app.config.js). */
const [firstDomain, secondDomain = firstDomain] = process.env.EXPO_PUBLIC_WEB_DOMAINS?.match(/[^\s,]+/g) ?? [
  'quelto.example',
  'quelto-it.example',
];
export const webDomains = [firstDomain, secondDomain];
export const webHosts = webDomains.map((domain) => `www.${domain}`);
/** The web shop, whose help pages open inside the app. A browser hands the login only to pages of the app's origin. */
export const webOrigin = withoutSlash(process.env.EXPO_PUBLIC_WEB_ORIGIN || pageOrigin || oneMachine);
/** With a key, Android shows Google's map (see app.config.js); otherwise the web shop's map page. */
export const googleMapsKey = process.env.EXPO_PUBLIC_GOOGLE_MAPS_KEY ?? '';
export const mapPageUrl = `${webOrigin}/map`;
export const linkPrefixes = [
  `${secondDomain}://`,
  `https://${webHosts[1]}`,
  'quelto://',
  `https://${webHosts[0]}`,
  `${firstDomain}://`,
];

/** What stands before a creator's handle in the URL of their profile. */
export const instagramDomain = process.env.EXPO_PUBLIC_INSTAGRAM_DOMAIN || 'instagram.com';
export const instagramProfilePrefix = `https://www.${instagramDomain}/`;
export const youtubeChannelPrefix =
  process.env.EXPO_PUBLIC_YOUTUBE_CHANNEL_PREFIX || 'https://www.youtube.com/';
export const snapchatAddPrefix =
  process.env.EXPO_PUBLIC_SNAPCHAT_ADD_PREFIX || 'https://www.snapchat.com/add/';

/** The retailer's public key at the payment gateway, and the address that stands in for the shopper's e-mail there. */
export const gatewayKeyId = process.env.EXPO_PUBLIC_GATEWAY_KEY_ID || 'rzp_test_Quelto00000000';
export const gatewayEmail = process.env.EXPO_PUBLIC_GATEWAY_EMAIL || `payments@${firstDomain}`;

/** The retailer's account at the EMI provider. */
export const emiApiHost = baseUrl(process.env.EXPO_PUBLIC_EMI_API_HOST, 'emi');
export const emiMerchant = {
  merchant_key: process.env.EXPO_PUBLIC_EMI_MERCHANT_KEY || 'testkey1',
  merchant_token: process.env.EXPO_PUBLIC_EMI_MERCHANT_TOKEN || 'testtok1',
  merchant_id: Number(process.env.EXPO_PUBLIC_EMI_MERCHANT_ID || 1000),
};

/** The creators programme's contacts. */
export const creatorsSupportEmail = process.env.EXPO_PUBLIC_CREATORS_EMAIL || `creators@${firstDomain}`;
export const creatorsWhatsAppUrl =
  process.env.EXPO_PUBLIC_CREATORS_CHAT_URL || 'https://chat.whatsapp.com/quelto-squad';
export const creatorsInstagramHandle = process.env.EXPO_PUBLIC_CREATORS_INSTAGRAM_HANDLE || '@quelto.squad';
export const creatorsInstagramUrl =
  process.env.EXPO_PUBLIC_CREATORS_INSTAGRAM_URL || 'https://www.instagram.com/quelto.squad';
/** Image on the terms card of the creators' home tab. */
export const HowItWorksImage =
  process.env.EXPO_PUBLIC_CREATORS_TERMS_IMAGE_URL || `${appAssetsBaseUrl}app_assets/creators_terms.jpg`;
