import type { DeliveryAddress, EditAddressRoute, NewAddressRoute } from '#/features/address/types';
import type {
  CreatorsTabRoute,
  GigAnalyticsItem,
  GigDetailsRoute,
  GigPLPRoute,
  PayoutLinkResult,
} from '#/features/creators/types';
import type { ListingRoute } from '#/features/listing/types';
import type { NpsParams, OrderDetailsRoute } from '#/features/orders/types';
import type { ProductRoute } from '#/features/product/types';
import type { DiscoverRoute } from '#/features/reels/types';
import type { ReviewsRoute } from '#/features/reviews/types';

/** Passed to a tab's first screen when its tab is pressed. */
type TabPress = { scrollToTop?: boolean; fromBottomNav?: boolean };

type WebViewOptions = { useOverlay?: boolean; showHeader?: boolean; injectJavaScript?: boolean };

/** `undefined`: the screen takes no parameters. `… | undefined`: they may be left out. */
type ScreenParams = {
  // Shell and discovery
  ComingSoon: undefined;
  home: TabPress | undefined;
  shop: TabPress | undefined;
  WTW: (TabPress & { isWTW?: boolean }) | undefined;
  SaleHome: undefined;
  discover: (TabPress & DiscoverRoute) | undefined;
  GridDiscover: undefined;

  // Listing and search
  PLP: ListingRoute;
  PLPSearch: ListingRoute;
  CouponPLP: ListingRoute;
  SearchEntryPage: { fromQuickAction?: boolean } | undefined;
  /** Without a flow, the photo is searched for. `index`: the review photo to replace, or -1 to add one. */
  CameraScreen: { isReturnFlow?: boolean; isReviewFlow?: boolean; index?: number } | undefined;
  QC_PLP: undefined;

  // Product
  PDP: ProductRoute;
  Reviews: ReviewsRoute;
  ReviewImages: ReviewsRoute;

  // Bag
  CartScreen: (TabPress & { fromDeepLinking?: boolean }) | undefined;
  WishListScreen: undefined;
  CouponsScreen: undefined;
  FreeGiftPLP: { useLock?: boolean } | undefined;

  // Checkout
  Shipping: undefined;
  Payment: undefined;
  'Payment Pending': undefined;
  ThankYou: undefined;

  // Addresses and stores
  SavedAddress: { fromCreator?: boolean } | undefined;
  NewAddressPage: NewAddressRoute | undefined;
  EditAddress: EditAddressRoute | undefined;
  ModifyAddress: undefined;
  StoreLocator: undefined;

  // Account
  profile: undefined;
  Register: undefined;
  UpdateProfile: undefined;
  Settings: undefined;
  ContactUs: undefined;
  PrivacyPolicy: undefined;
  WebViewScreenChatBot:
    | (WebViewOptions & { url?: string; uri?: string; fromSupport?: boolean; supportContext?: string })
    | undefined;
  Nps: NpsParams;
  UGC: undefined;

  // Orders
  /** 1 opens the store bills. */
  Orders: { initialOrderType?: number } | undefined;
  OrderDetails: OrderDetailsRoute;
  PostOrderWebView: WebViewOptions & {
    item: string;
    /** For the item "order-details". */
    orderId?: string;
    lineItemId?: string;
    fromProfile?: boolean;
    fromLogin?: boolean;
  };
  StoreOrderWebView: { billNo: string };
  ReturnAndExchange: undefined;
  Refunds: undefined;

  // Loyalty club
  XCoins: { isOnTheWay?: boolean } | undefined;
  XPerks: undefined;
  XFAQs: undefined;
  XTermsConditions: undefined;
  StreaksInfo: undefined;

  // Creators programme
  CreatorsLandingPage: { id?: string } | undefined;
  CreatorRegistration: undefined;
  CreatorsBottomTab: CreatorsTabRoute | undefined;
  CreatorsGigDetails: GigDetailsRoute;
  GigPLP: GigPLPRoute;
  CreatorsGigFaqs: undefined;
  CreatorsGigTermsAndConditions: undefined;
  CreatorsPaymentSuccessPage: { orderNumber: string };
  CreatorsPaymentPending: { defaultAddress: DeliveryAddress } | undefined;
  CreatorSupport: undefined;
  CreatorAgreement: undefined;
  GigsAnalyticsDetails: GigAnalyticsItem;
  PayoutRedeemSuccessPage: PayoutLinkResult | { kycNotCompleted: true };

  // Gift cards
  GiftCardLandingPage: undefined;
  GiftCardPastPurchasesPage: undefined;
  GiftCardDetailsPage: { id: number | string };
  GiftCardBuyPage: undefined;
  GiftCardRedeem: undefined;
  GiftCardFaqsPage: undefined;
  GiftCardTnCPage: undefined;
  GiftCardPaymentPage: undefined;
  GiftCardPaymentPendingPage: undefined;
  GiftCardSuccessPage: undefined;
};

type WithParams<Params> = undefined extends Params ? { params?: Params } : { params: Params };

/** The screen to open inside a tab. */
type NestedScreen = {
  [Name in keyof ScreenParams]: { screen: Name } & WithParams<ScreenParams[Name]>;
}[keyof ScreenParams];

/** "profile" is the name of both the tab and its first screen. */
export type TabName = 'HomeStack' | 'ShopStack' | 'wtwStack' | 'CartStack' | 'profile';

/** The parameters of every route, by its name. */
export type RouteParams = Omit<ScreenParams, TabName> &
  Record<TabName, NestedScreen | undefined> & {
    TabBar: { screen: TabName; params?: NestedScreen } | undefined;
  };

export type RouteName = keyof RouteParams;

/** The routes that can be opened by their name alone. */
export type PlainRouteName = {
  [Name in RouteName]: undefined extends RouteParams[Name] ? Name : never;
}[RouteName];

/** A route with its parameters, stored to be opened later by `navigateToDestination`. */
export type Destination =
  | { [Name in RouteName]: { name: Name } & WithParams<RouteParams[Name]> }[RouteName]
  | { name: PlainRouteName; params?: undefined };

/** For a union of names, the parameters that suit all of them (an intersection). */
type ParamsFor<Name extends RouteName> = {
  [Each in Name]: (params: RouteParams[Each]) => void;
}[Name] extends (params: infer Params) => void
  ? Params
  : never;

/** The argument after a route's name: required only where the route needs parameters. */
export type ParamsArgument<Name extends RouteName> =
  undefined extends ParamsFor<Name> ? [params?: ParamsFor<Name>] : [params: ParamsFor<Name>];
