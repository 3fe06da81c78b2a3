/*
 * Pairs screen names with functions that require a screen's module when called, so importing the
 * map runs none of them. In the browser, `openScreen` copies the map into its table of loaded
 * screens. That happens ahead of need once the store shows an access token or a filled cart;
 * otherwise it happens when a screen is opened that neither the table nor the browsing map holds.
 * The keys are screen names, not route names: `routeTable.ts` ties the two together, and they
 * often differ.
 */
import type { Screen } from './screens';

/** The bag, the account and all that follows. One chunk in the browser. */
export const customerScreens = {
  // Bag and checkout
  Cart: () => require('#/features/cart/screens/Cart').Cart,
  // Served by the route `WishListScreen`, as `Cart` is by `CartScreen`. Renaming a key here means
  // changing the second argument of `route` in `routeTable.ts`, while the route name that callers
  // navigate to can stay.
  WishList: () => require('#/features/wishlist/screens/WishList').WishList,
  Coupons: () => require('#/features/coupons/screens/Coupons').Coupons,
  FreeGiftPLP: () => require('#/features/club/screens/FreeGiftPLP').FreeGiftPLP,
  ShippingPage: () => require('#/features/shipping/screens/ShippingPage').ShippingPage,
  Payment: () => require('#/features/checkout/screens/Payment').Payment,
  // `GiftCardPaymentPending` below returns this same component, so a change to it shows in both
  // the checkout and the gift card flow.
  PaymentPending: () => require('#/features/checkout/screens/PaymentPending').PaymentPending,
  ThankYou: () => require('#/features/checkout/screens/ThankYou').ThankYou,

  // Addresses and stores
  SavedAddress: () => require('#/features/address/screens/SavedAddress').SavedAddress,
  NewAddressPage: () => require('#/features/address/screens/NewAddressPage').NewAddressPage,
  EditAddress: () => require('#/features/address/screens/EditAddress').EditAddress,
  ModifyAddress: () => require('#/features/address/screens/ModifyAddress').ModifyAddress,
  // Its route is on the list of screens that may stay open when a session ends, as is the bag's.
  // Being in this map therefore does not make a screen private; `closePrivateScreens` decides by
  // route name.
  StoreLocator: () => require('#/features/stores/screens/StoreLocator').StoreLocator,

  // Account
  Profile: () => require('#/features/account/screens/Profile').Profile,
  Register: () => require('#/features/account/screens/Register').Register,
  UpdateProfile: () => require('#/features/account/screens/UpdateProfile').UpdateProfile,
  Settings: () => require('#/features/account/screens/Settings').Settings,
  ContactUs: () => require('#/features/support/screens/ContactUs').ContactUs,
  PrivacyPolicy: () => require('#/features/account/screens/PrivacyPolicy').PrivacyPolicy,
  WebViewScreenChatBot: () => require('#/features/support/screens/WebViewScreenChatBot').WebViewScreenChatBot,
  Nps: () => require('#/features/orders/screens/Nps').Nps,
  UGC: () => require('#/features/orders/screens/UGC').UGC,

  // Overlays of the tab bar. Listed here so that they load with the screens that share their code.
  FloatingWidget: () => require('#/features/orders/components/review/FloatingWidget').FloatingWidget,
  // The prefix `Floating` matters in the browser: while such a component loads, or when loading
  // fails, `openScreen` renders nothing for it. Under another name it would show the placeholder
  // or the error screen over the tabs.
  FloatingReviewSheet: () =>
    require('#/features/orders/components/review/FloatingReviewSheet').FloatingReviewSheet,

  // Orders
  CameraScreen: () => require('#/features/search/screens/CameraScreen').CameraScreen,
  Orders: () => require('#/features/orders/screens/Orders').Orders,
  OrderDetails: () => require('#/features/orders/screens/OrderDetails').OrderDetails,
  PostOrderWebView: () => require('#/features/orders/screens/PostOrderWebView').PostOrderWebView,
  StoreOrderWebView: () => require('#/features/orders/screens/StoreOrderWebView').StoreOrderWebView,
  ReturnAndExchange: () => require('#/features/account/screens/ReturnAndExchange').ReturnAndExchange,
  Refunds: () => require('#/features/orders/screens/Refunds').Refunds,

  // Loyalty club
  QueltoXHistory: () => require('#/features/club/screens/QueltoXHistory').QueltoXHistory,
  QueltoXPerks: () => require('#/features/club/screens/QueltoXPerks').QueltoXPerks,
  XFAQs: () => require('#/features/club/screens/XFAQs').XFAQs,
  XTermsConditions: () => require('#/features/club/screens/XTermsConditions').XTermsConditions,
  // Held by the stacks of the bag and the profile but not by the root stack, unlike the other club
  // screens.
  StreaksInfo: () => require('#/features/club/screens/StreaksInfo').StreaksInfo,

  // Creators programme
  CreatorsLandingPage: () =>
    require('#/features/creatorOnboarding/screens/CreatorsLandingPage').CreatorsLandingPage,
  CreatorRegistration: () =>
    require('#/features/creatorOnboarding/screens/CreatorRegistration').CreatorRegistration,
  // Required from this folder rather than from a feature. For the route table it is one screen
  // like the rest, registered in the root stack.
  CreatorsBottomTab: () => require('./CreatorsBottomTab').CreatorsBottomTab,
  CreatorsGigDetails: () => require('#/features/creators/screens/CreatorsGigDetails').CreatorsGigDetails,
  GigPLP: () => require('#/features/creators/screens/GigPLP').GigPLP,
  CreatorsGigFaqs: () => require('#/features/creators/screens/CreatorsGigFaqs').CreatorsGigFaqs,
  CreatorsGigTermsAndConditions: () =>
    require('#/features/creators/screens/CreatorsGigTermsAndConditions').CreatorsGigTermsAndConditions,
  CreatorsPaymentSuccessPage: () =>
    require('#/features/creators/screens/CreatorsPaymentSuccessPage').CreatorsPaymentSuccessPage,
  CreatorsPaymentPending: () =>
    require('#/features/creators/screens/CreatorsPaymentPending').CreatorsPaymentPending,
  CreatorSupport: () => require('#/features/creators/screens/CreatorSupport').CreatorSupport,
  CreatorAgreement: () => require('#/features/creators/screens/CreatorAgreement').CreatorAgreement,
  GigsAnalyticsDetails: () =>
    require('#/features/creators/screens/GigsAnalyticsDetails').GigsAnalyticsDetails,
  PayoutRedeemSuccessPage: () =>
    require('#/features/creators/screens/PayoutRedeemSuccessPage').PayoutRedeemSuccessPage,

  // Gift cards
  GiftCardLandingPage: () => require('#/features/giftCards/screens/GiftCardLandingPage').GiftCardLandingPage,
  GiftCardPastPurchasesPage: () =>
    require('#/features/giftCards/screens/GiftCardPastPurchasesPage').GiftCardPastPurchasesPage,
  // The route is called `GiftCardDetailsPage`, with an "s" that this key lacks. The types keep the
  // two names apart, so each must be spelled as its own list has it.
  GiftCardDetailPage: () => require('#/features/giftCards/screens/GiftCardDetailPage').GiftCardDetailPage,
  GiftCardTnCPage: () => require('#/features/giftCards/screens/GiftCardTnCPage').GiftCardTnCPage,
  GiftCardFaqsPage: () => require('#/features/giftCards/screens/GiftCardFaqsPage').GiftCardFaqsPage,
  GiftCardRedeem: () => require('#/features/giftCards/screens/GiftCardRedeem').GiftCardRedeem,
  GiftCardBuyPage: () => require('#/features/giftCards/screens/GiftCardBuyPage').GiftCardBuyPage,
  GiftCardPayment: () => require('#/features/giftCards/screens/GiftCardPayment').GiftCardPayment,
  // A second name for the checkout's `PaymentPending`. It has a key of its own because the gift
  // card flow registers it under its own route, with its own options: the checkout's route
  // switches the back gesture off, this one does not.
  GiftCardPaymentPending: () => require('#/features/checkout/screens/PaymentPending').PaymentPending,
  GiftCardPaymentSuccess: () =>
    require('#/features/giftCards/screens/GiftCardPaymentSuccess').GiftCardPaymentSuccess,
} satisfies Record<string, Screen>;
