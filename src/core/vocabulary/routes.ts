/** The name of every screen, by the key that callers use. Their parameters are in `core/navigation/routeParams.ts`. */
export const navigationRoutes = {
  // Shell and discovery
  TabBar: 'TabBar',
  Home: 'home',
  Profile: 'profile',
  Shop: 'shop',
  Discover: 'discover',
  GridDiscover: 'GridDiscover',
  SaleHome: 'SaleHome',
  WTW: 'WTW',
  ComingSoon: 'ComingSoon',

  // Listing and search
  SearchEntryPage: 'SearchEntryPage',
  CameraScreen: 'CameraScreen',
  PLP: 'PLP',
  PLPSearch: 'PLPSearch',
  CouponPLP: 'CouponPLP',
  FreeGiftPLP: 'FreeGiftPLP',
  QC_PLP: 'QC_PLP',

  // Product
  PDP: 'PDP',
  reviews: 'Reviews',
  reviewImages: 'ReviewImages',

  // Bag and checkout
  CartScreen: 'CartScreen',
  WishListScreen: 'WishListScreen',
  CouponsScreen: 'CouponsScreen',
  Shipping: 'Shipping',
  Payment: 'Payment',
  PaymentPending: 'Payment Pending',
  ThankYou: 'ThankYou',

  // Addresses and stores
  SavedAddress: 'SavedAddress',
  NewAddressPage: 'NewAddressPage',
  EditAddress: 'EditAddress',
  ModifyAddress: 'ModifyAddress',
  storeLocator: 'StoreLocator',

  // Account
  Register: 'Register',
  UpdateProfile: 'UpdateProfile',
  Settings: 'Settings',
  ContactUs: 'ContactUs',
  PrivacyPolicy: 'PrivacyPolicy',
  WebViewScreenChatBot: 'WebViewScreenChatBot',
  Nps: 'Nps',
  UGC: 'UGC',

  // Orders
  Orders: 'Orders',
  OrderDetails: 'OrderDetails',
  PostOrderWebView: 'PostOrderWebView',
  StoreOrderWebView: 'StoreOrderWebView',
  ReturnAndExchange: 'ReturnAndExchange',
  Refunds: 'Refunds',

  // Loyalty club
  XCoins: 'XCoins',
  XPerks: 'XPerks',
  XFAQs: 'XFAQs',
  XTermsConditions: 'XTermsConditions',
  StreaksInfo: 'StreaksInfo',

  // Creators programme
  CreatorsLandingPage: 'CreatorsLandingPage',
  CreatorRegistration: 'CreatorRegistration',
  CreatorsBottomTab: 'CreatorsBottomTab',
  CreatorsGigDetails: 'CreatorsGigDetails',
  GigPLP: 'GigPLP',
  CreatorsGigFaqs: 'CreatorsGigFaqs',
  CreatorsGigTermsAndConditions: 'CreatorsGigTermsAndConditions',
  CreatorsPaymentSuccessPage: 'CreatorsPaymentSuccessPage',
  CreatorsPaymentPending: 'CreatorsPaymentPending',
  CreatorSupport: 'CreatorSupport',
  CreatorAgreement: 'CreatorAgreement',
  GigsAnalyticsDetails: 'GigsAnalyticsDetails',
  PayoutRedeemSuccessPage: 'PayoutRedeemSuccessPage',

  // Gift cards
  GiftCardLandingPage: 'GiftCardLandingPage',
  GiftCardPastPurchasesPage: 'GiftCardPastPurchasesPage',
  GiftCardDetailsPage: 'GiftCardDetailsPage',
  GiftCardBuyPage: 'GiftCardBuyPage',
  GiftCardRedeem: 'GiftCardRedeem',
  GiftCardFaqsPage: 'GiftCardFaqsPage',
  GiftCardTnCPage: 'GiftCardTnCPage',
  GiftCardPaymentPage: 'GiftCardPaymentPage',
  GiftCardPaymentPendingPage: 'GiftCardPaymentPendingPage',
  GiftCardSuccessPage: 'GiftCardSuccessPage',
} as const;
