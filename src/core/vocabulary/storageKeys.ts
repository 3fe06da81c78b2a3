/** Local storage names: keys, fields of the stored objects, and values of `app.preference`. */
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
  payment: 'payment',

  // Fields of the stored objects
  recentSearches: 'recentSearches',
  cartItems: 'cartItems',
  tooltipCount: 'tooltipCount',
  viewedQueltoItItemIds: 'viewedQueltoItItemIds',
  qrExpiry: 'qrExpiry',
  freeGiftVariant: 'freeGiftVariant',

  // Fields of `app`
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

  // Values of `app.preference`, besides `pinCode`
  default: 'default',
  latLng: 'latLng',
} as const;
