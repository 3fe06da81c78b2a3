/*
 * Describes how to reach the app's screens and which text proves that a screen has its data. `row`
 * builds the plain entries, spreads add flags to them, and rows that depend on a shopper's records
 * compute their steps from a `Scene`. Steps are taken in order, so a shared path such as
 * `toPayment` is extended by the screens that lie further along it. `furnish` creates the bag and
 * gift card that some of those paths count on, so it has to run before their steps are computed or
 * taken. The conditions then judge a visit by `shows` and the flags.
 */
import type { Destination } from '#/core/navigation';
import type { AppDispatch } from '#/core/store';
import { setCurrentGigApplicationId } from '#/features/creators/creatorsSlice';
import type { CreatorsTabRoute } from '#/features/creators/types';
import { webOrigin } from '#/net/settings';
import type { World } from '../../../backend/world';
import type { Customer } from '../../../backend/world/customers';
import { offerById } from '../../../backend/world/gigs/applications';
import type { ScreenName } from '../navigation/screens';

/**
 * The creators tabs share one navigator screen, so each gets a name of its own beside the screen
 * names. A tab added to `CreatorsTabRoute` therefore needs a row as well.
 */
export type RowName = ScreenName | `Creators tab ${CreatorsTabRoute['screen']}`;

/**
 * Handed to a `steps` function, so that it can look up ids in the live backend data, reset records
 * there and put state into the app's store before the visit takes the steps.
 */
export type Scene = { world: World; customer: Customer; dispatch: AppDispatch };

/** A route to open, the name of a control to press, or a text to type into a labelled field. */
export type Step = Destination | RegExp | [label: RegExp, text: string];

/**
 * `shows` alone decides unless a flag changes the rule: `confirms` forbids the text for guests and
 * while services fail, `isOptional` accepts its absence under faults, and `isEmptyValid` skips the
 * recovery check for empty responses.
 */
export type Row = {
  /** The demo shopper's phone number. */
  as: string;
  /** The way from the home screen. Faults start before the last step. */
  steps: Step[] | ((scene: Scene) => Step[]);
  /** Proves that the screen is open and has its data. */
  shows: RegExp;
  /** The last step is a write, so `shows` would be a false success while the services fail. */
  confirms?: true;
  /** The screen's data is requested when the app starts, so faults start then. */
  loadsAtStart?: true;
  /** An overlay that simply stays away without its data. */
  isOptional?: true;
  /** The service uses `{}` to say that there is no record. */
  isEmptyValid?: true;
  /** The screen has no back control of the app's own. */
  backKeyOnly?: true;
  /** Where a guest ends up, who cannot take the steps. */
  guestOpens?: Destination;
};

/**
 * Each shopper has different records in the demo data, so a row has to pick one whose records
 * contain what its `shows` looks for. Changing a row's shopper usually means changing its text
 * too.
 */
const [regular, member, creator, onStreak] = ['9000000001', '9000000002', '9000000004', '9000000005'];
/**
 * The bag, the wishlist, the product page and the reviews all use this product, so the variant has
 * to belong to it and both ids have to exist in the demo data.
 */
const shirt = { productId: 7183631, variantId: 718363102 };
const jeans = { category: 'product_type', key: 'product_type', value: 'Jeans' };
/**
 * `as const` keeps 'category' a literal type; without it the type would widen to `string`.
 */
const reviews = {
  selectedReview: 'category',
  selectedProductId: shirt.productId,
  selectedProductType: 'Shirts',
} as const;
/**
 * Matches "₹ 1,299" as well as "₹999". It is not anchored, so a price inside a longer text counts
 * too.
 */
const price = /₹ ?\d/;

/**
 * Takes fixed steps only. A row that needs the `Scene` is written out as an object, because its
 * steps cannot be known when this module loads.
 */
const row = (as: string, shows: RegExp, ...steps: Step[]): Row => ({ as, shows, steps });
/**
 * Goes straight to the nested tab through the navigator's params, so no tab button has to be
 * pressed and a fault hits the tab's own first load.
 */
const creatorTab = (shows: RegExp, screen: CreatorsTabRoute['screen']) =>
  row(creator, shows, { name: 'CreatorsBottomTab', params: { screen } });

/** Gives a demo shopper a bag, a wishlist and a gift card, whatever an earlier test did with them. */
export function furnish(world: World, customer: Customer) {
  const { bags, giftCards, payments, shop, stock } = world;
  stock.restock(shirt.variantId, stock.allocate(shirt.variantId, 1));
  // Clearing first and then putting with 'set' leaves exactly one shirt in the bag, however often
  // this runs. Additions left by an earlier test would otherwise change the totals and the
  // payment.
  bags.clear(customer.id);
  bags.put(customer.id, shirt.variantId, 1, 'set');
  bags.wish(customer.id, shirt.productId);
  // A gift card stays bought, so a second call stops here and does not add another. Anything that
  // has to happen on every call belongs above this line.
  if (giftCards.boughtBy(customer).length) return;
  const recipient = { name: 'Asha', email: 'asha@mail.example', phone: '9876543210' };
  const gift = { style: shop.gift_cards.styles[0], recipient, message: 'Happy birthday' };
  // The amount is in hundredths of a rupee: 2000_00 is 200000, which the gift card rows expect to
  // see as "₹ 2000". Settling the payment completes the purchase, so the card counts as bought.
  payments.settle(giftCards.initiate(customer, 2000_00, gift), 'razorpay');
}

/**
 * The application's id goes to two places, the store and the route's params, and both have to name
 * the same application. The dispatch happens while the steps are being computed, before any of
 * them is taken.
 */
function openGig({ world, customer, dispatch }: Scene, gigId: string): Step {
  const own = world.creators.of(customer);
  // Falls back to an empty id both for a shopper who is no creator and for a creator who has not
  // applied to this gig.
  const gigApplicationId = (own && world.gigs.applications.find(own, gigId)?.id) ?? '';
  dispatch(setCurrentGigApplicationId(gigApplicationId));
  return { name: 'CreatorsGigDetails', params: { gigId, gigApplicationId, isNewGig: false } };
}

/**
 * The press comes last, so on the Payment row the bag still loads normally and faults hit only the
 * payment screen. Longer rows append /^Google Pay/ to reach the pending screen and /^Approve/ to
 * reach the confirmation.
 */
const toPayment: Step[] = [{ name: 'CartScreen' }, /^pay ₹/i];
/**
 * The order matters: the style and the amount have to be chosen before the recipient's fields are
 * filled in, and the final press needs a complete form. On the GiftCardPayment row faults start
 * just before that press.
 */
const toGiftCardPayment: Step[] = [
  { name: 'GiftCardBuyPage' },
  /^Travel E-Gift Card/,
  /^Buy Now/,
  /^₹ 2,000/,
  [/^Recipient Name/, 'Asha Rao'],
  [/^Phone/, '9876543210'],
  [/^Email/, 'asha@mail.example'],
  /^Pay/,
];
/**
 * Gives a guest valid params for OrderDetails, since a guest has no order list from which to open
 * one.
 */
const someOrderLine = {
  orderId: '1',
  orderNumber: 410001,
  lineItemId: 1,
  productId: shirt.productId,
  productSku: 'Q1-M',
  isQuickProduct: false,
};
/**
 * The amounts agree with each other: 3000 earned less 300 tax leaves 2700, the number that both
 * payout rows look for.
 */
const payout = {
  payoutReference: `${webOrigin}/payout/sample`,
  payoutDate: '2026-03-02T10:00:00.000Z',
  earnings: 3000,
  taxAmount: 300,
  payoutAmount: 2700,
  metainfo: {},
};

/**
 * Leads through the whole order of a gig's product. The last press, on the delivery address, is
 * the write that the row's `confirms` refers to, so faults start only there and the gig, product
 * and size are still chosen with healthy services.
 */
function gigOrder(scene: Scene): Step[] {
  const { world, customer } = scene;
  const own = world.creators.of(customer);
  const application = own && world.gigs.applications.find(own, 'desk-to-dinner');
  // An order placed on an earlier visit would leave the application past the point where it can be
  // ordered again. Removing the number and going back to 'approved' makes the path repeatable.
  // This has to happen before the gig's screen opens and loads the application.
  if (application) {
    application.orderNumber = undefined;
    world.gigs.applications.moveTo(application, 'approved');
  }
  // Reads the title from the backend's own data, so the path follows a change of the offer's
  // products. The offer needs at least one product, or the destructuring throws.
  const [{ title }] = world.gigs.orders.productsOf(offerById('desk-to-dinner'));
  // Accepts labels such as "32", "M", "XXL" or "M, 2 left". Both ends are anchored, so a longer
  // label that merely contains a size is not pressed.
  const size = /^(\d+|X*[SML])(, \d+ left)?$/;
  const pick = new RegExp(`^Select ${title}`);
  // "Place Order" is pressed twice: once on the gig to get to its products, and again after a
  // product and a size are chosen.
  return [openGig(scene, 'desk-to-dinner'), /^Place Order/, pick, size, /^Place Order/, /deliver here/i];
}

/** How to open every screen. A screen without a row does not compile. */
export const table: Record<RowName, Row> = {
  ComingSoon: row(regular, /coming soon/i, { name: 'ComingSoon' }),
  Home: { ...row(regular, price, { name: 'home' }), loadsAtStart: true },
  Shop: { ...row(regular, /^Jeans$/i, { name: 'ShopStack' }), loadsAtStart: true },
  WTW: row(regular, price, { name: 'wtwStack' }),
  SaleHome: row(regular, price, { name: 'SaleHome' }),
  Discover: row(regular, /^Like this look/, { name: 'discover' }),
  GridDiscover: {
    ...row(regular, /^Discover and shop/, { name: 'discover' }, /^Show all looks/),
    guestOpens: { name: 'GridDiscover' },
  },

  PLP: row(regular, price, { name: 'PLP', params: jeans }),
  QC_PLP: row(regular, price, { name: 'CartScreen' }, { name: 'QC_PLP' }),
  PLPSearch: row(regular, price, {
    name: 'PLPSearch',
    params: { category: 'search', key: 'keyword', value: 'linen' },
  }),
  SearchEntryPage: row(regular, price, { name: 'SearchEntryPage' }),

  PDP: row(regular, /^add to bag/i, { name: 'PDP', params: { productId: shirt.productId } }),
  Reviews: row(regular, /found it helpful/, { name: 'Reviews', params: reviews }),
  ReviewImages: row(regular, /^Photo 1 by/, { name: 'ReviewImages', params: reviews }),

  Cart: row(member, /^Grand Total/, { name: 'CartScreen' }),
  WishList: row(regular, price, { name: 'WishListScreen' }),
  Coupons: row(regular, /^QUELTO10/, { name: 'CartScreen' }, { name: 'CouponsScreen' }),
  FreeGiftPLP: row(
    onStreak,
    price,
    { name: 'CartScreen' },
    { name: 'FreeGiftPLP', params: { useLock: false } },
  ),
  ShippingPage: row(regular, /^Free delivery by/, { name: 'CartScreen' }, { name: 'Shipping' }),
  Payment: { ...row(regular, /^Google Pay/, ...toPayment), guestOpens: { name: 'Payment' } },
  PaymentPending: {
    ...row(regular, /hang tight/i, ...toPayment, /^Google Pay/),
    backKeyOnly: true,
    guestOpens: { name: 'Payment Pending' },
  },
  ThankYou: {
    ...row(regular, /^Order Confirmed/, ...toPayment, /^Google Pay/, /^Approve/),
    confirms: true,
    guestOpens: { name: 'ThankYou' },
  },

  SavedAddress: row(regular, /Lakeview Court/, { name: 'SavedAddress' }),
  NewAddressPage: row(regular, /^Save Address/, { name: 'NewAddressPage' }),
  EditAddress: {
    as: regular,
    shows: /Lakeview Court/,
    // The spread gives the route a copy, so the params and the backend's record are not the same
    // object. The shopper needs at least one saved address.
    steps: ({ customer }) => [
      { name: 'EditAddress', params: { savedAddress: { ...customer.addresses[0] } } },
    ],
  },
  ModifyAddress: row(regular, /Lakeview Court/, { name: 'ModifyAddress' }),
  StoreLocator: row(regular, /^Karnataka/, { name: 'StoreLocator' }),

  Profile: { ...row(member, /Kabir/i, { name: 'profile' }), loadsAtStart: true },
  Register: row(regular, /^Full Name/, { name: 'Register' }),
  UpdateProfile: row(regular, /rohan.mehta@/, { name: 'UpdateProfile' }),
  Settings: row(regular, /^Log out/, { name: 'Settings' }),
  ContactUs: row(regular, /\?$/, { name: 'ContactUs' }),
  PrivacyPolicy: row(regular, /^COOKIES/, { name: 'PrivacyPolicy' }),
  WebViewScreenChatBot: row(regular, /\/chatbot/, {
    name: 'WebViewScreenChatBot',
    params: { fromSupport: true, supportContext: 'GENERAL' },
  }),
  Nps: {
    as: regular,
    shows: /recommend/i,
    // The order number differs with the demo data, so it is looked up when the visit starts. The
    // param is a string while the record's number is converted here, and the shopper must have an
    // order.
    steps: ({ world, customer }) => [
      {
        name: 'Nps',
        params: { form_type: 'online_order', order_number: String(world.orders.of(customer.id)[0].number) },
      },
    ],
  },
  UGC: row(regular, /^Rate .+ in /, { name: 'UGC' }),
  FloatingWidget: {
    ...row(regular, /^Review your last purchase/, { name: 'home' }),
    loadsAtStart: true,
    isOptional: true,
  },
  FloatingReviewSheet: {
    ...row(regular, /^Submit/i, { name: 'home' }, /^4 stars/),
    guestOpens: { name: 'home' },
  },

  CameraScreen: row(regular, /^Take a photo/, { name: 'CameraScreen' }),
  Orders: row(regular, /^Order Number/, { name: 'Orders' }),
  OrderDetails: {
    ...row(regular, /^Track Order/, { name: 'Orders' }, /^Details of/),
    guestOpens: { name: 'OrderDetails', params: someOrderLine },
  },
  PostOrderWebView: {
    ...row(regular, /\/account\/orders/, { name: 'PostOrderWebView', params: { item: 'orders' } }),
    backKeyOnly: true,
  },
  StoreOrderWebView: {
    as: regular,
    shows: /\/invoice\/web-view/,
    // Uses the shopper's first store bill; without one, reading its number would throw before the
    // screen opens.
    steps: ({ world, customer }) => [
      { name: 'StoreOrderWebView', params: { billNo: world.storeBills.of(customer)[0].number } },
    ],
  },
  ReturnAndExchange: row(regular, /^FOR QUELTOX MEMBERS/, { name: 'ReturnAndExchange' }),
  Refunds: row(regular, price, { name: 'Refunds' }),

  QueltoXHistory: row(member, /^Birthday bonus/, { name: 'XCoins' }),
  QueltoXPerks: row(member, /^Cashback Rewards/, { name: 'XPerks' }),
  XFAQs: row(member, /\?$/, { name: 'XFAQs' }),
  XTermsConditions: row(member, /^Joining/, { name: 'XTermsConditions' }),
  StreaksInfo: row(onStreak, /^6th Order/, { name: 'CartStack', params: { screen: 'StreaksInfo' } }),

  CreatorsLandingPage: row(regular, /^JOIN QUELTO SQUAD/, { name: 'CreatorsLandingPage' }),
  CreatorRegistration: row(regular, /^Insta handle/, { name: 'CreatorRegistration' }),
  CreatorsBottomTab: {
    ...row(creator, /^Desk to Dinner/, { name: 'CreatorsLandingPage' }),
    isEmptyValid: true,
  },
  'Creators tab Home': creatorTab(/^The Linen Edit/, 'Home'),
  'Creators tab Gigs': creatorTab(/^Desk to Dinner/, 'Gigs'),
  'Creators tab Notifications': creatorTab(/^Your content needs a few changes/, 'Notifications'),
  'Creators tab Analytics': creatorTab(/^Straight Lines/, 'Analytics'),
  'Creators tab Profile': creatorTab(/^Complete your KYC/, 'Profile'),
  CreatorsGigDetails: {
    as: creator,
    shows: /rooftop works/,
    // Computed from the scene because `openGig` has to look up the application and fill the store
    // first.
    steps: (scene) => [openGig(scene, 'night-market')],
  },
  GigPLP: row(creator, price, {
    name: 'GigPLP',
    params: { productIds: [String(shirt.productId)], maxOrderQuantity: 1 },
  }),
  CreatorsGigFaqs: row(creator, /\?$/, { name: 'CreatorsGigFaqs' }),
  CreatorsGigTermsAndConditions: row(creator, /^Eligibility/, { name: 'CreatorsGigTermsAndConditions' }),
  CreatorsPaymentSuccessPage: row(creator, /100234/, {
    name: 'CreatorsPaymentSuccessPage',
    params: { orderNumber: '100234' },
  }),
  CreatorsPaymentPending: {
    as: creator,
    shows: /^ORDER CONFIRMED/,
    steps: gigOrder,
    confirms: true,
    guestOpens: { name: 'CreatorsPaymentPending' },
  },
  CreatorSupport: row(creator, /^Write a mail/, { name: 'CreatorSupport' }),
  CreatorAgreement: row(creator, /^Between Quelto and/, { name: 'CreatorAgreement' }),
  GigsAnalyticsDetails: row(creator, /2700/, {
    name: 'GigsAnalyticsDetails',
    params: {
      ...payout,
      id: '1',
      creatorId: '1',
      invoiceNumber: '1',
      gigDetails: { name: 'Polo Hour' },
      metrics: { clicks: 12 },
    },
  }),
  PayoutRedeemSuccessPage: row(creator, /2700/, {
    name: 'PayoutRedeemSuccessPage',
    params: { ...payout, payoutLink: payout.payoutReference },
  }),

  GiftCardLandingPage: row(regular, /^Redeem a Gift Card/, { name: 'GiftCardLandingPage' }),
  GiftCardPastPurchasesPage: row(regular, /₹ 2000/, { name: 'GiftCardPastPurchasesPage' }),
  GiftCardDetailPage: {
    as: regular,
    shows: /₹ 2000/,
    // Relies on `furnish` having bought a card for this shopper; the list would otherwise be empty
    // and have no first id.
    steps: ({ world, customer }) => [
      { name: 'GiftCardDetailsPage', params: { id: world.giftCards.boughtBy(customer)[0].id } },
    ],
  },
  GiftCardTnCPage: row(regular, /^They are valid for one year/, { name: 'GiftCardTnCPage' }),
  GiftCardFaqsPage: row(regular, /\?$/, { name: 'GiftCardFaqsPage' }),
  GiftCardRedeem: row(regular, /Gift Card Number/, { name: 'GiftCardRedeem' }),
  GiftCardBuyPage: row(regular, /^Travel E-Gift Card/, { name: 'GiftCardBuyPage' }),
  GiftCardPayment: {
    ...row(regular, /^Google Pay/, ...toGiftCardPayment),
    guestOpens: { name: 'GiftCardPaymentPage' },
  },
  GiftCardPaymentPending: {
    ...row(regular, /hang tight/i, ...toGiftCardPayment, /^Google Pay/),
    backKeyOnly: true,
    guestOpens: { name: 'GiftCardPaymentPendingPage' },
  },
  GiftCardPaymentSuccess: {
    ...row(regular, /^We have sent the Gift Card/, ...toGiftCardPayment, /^Google Pay/, /^Approve/),
    confirms: true,
    guestOpens: { name: 'GiftCardSuccessPage' },
  },
};
