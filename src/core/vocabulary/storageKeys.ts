/**
 * The names under which small state is kept on the phone: storage keys, fields of their records, and the values of
 * the `app` record's `preference`.
 */
export const keysOfAsyncStorage = {
  // Storage keys
  app: 'app',
  searchResults: 'searchResults',
  cart: 'cart',
  tooltip: 'tooltip',
  queltoItInfo: 'queltoItInfo',
  queltoX: 'queltoX',
  lastOrderData: 'lastOrderData',
  streaks: 'streaks',
  xCoinsTooltip: 'xCoinsTooltip',
  luckySizes: 'luckySizes',
  voiceNative: 'voiceNative',
  location: 'location',
  address: 'address',

  // Fields of their records
  recentSearches: 'recentSearches',
  cartItems: 'cartItems',
  tooltipCount: 'tooltipCount',
  viewedQueltoItItemIds: 'viewedQueltoItItemIds',
  qrExpiry: 'qrExpiry',
  freeGiftVariant: 'freeGiftVariant',

  // Fields of the record `app`
  theme: 'theme',
  isPlusStore: 'isPlusStore',
  sound: 'sound',
  plpGrid: 'plpGrid',
  newArrivalsGrid: 'newArrivalsGrid',
  luckySizeGrid: 'luckySizeGrid',
  pinCode: 'pinCode',
  area: 'area',
  preference: 'preference',
  siteLoginOwner: 'siteLoginOwner',
  hasRevokedLogin: 'hasRevokedLogin',
  userLoginInfo: 'userLoginInfoClevertap',

  // Values of its `preference`, beside `pinCode`
  default: 'default',
  latLng: 'latLng',
} as const;
