/*
 * Defines what each error screen type says and does. The lookup finds the row for a type and calls
 * it with a signed-in flag and a factory for login prompts; the row returns the texts, picture and
 * press handlers to render. Rows are functions so that they can choose between signed-in and
 * signed-out versions. Building a row has no side effects: navigation and dispatching wait for a
 * press.
 */
import { type LoginPrompt, setShowLoginModal } from '#/core/globalSlice';
import { closeOnTop, navigate } from '#/core/navigation';
import type { AppDispatch } from '#/core/store';
import { afterPaint } from '#/core/utils/afterPaint';
import { imgUrls, navigationRoutes, stringConstants } from '#/core/vocabulary';
import { navigateToFeature } from '#/features/listing/openListing';
import type { IconName } from '#/icons';

/**
 * Each value is a key of the rows below. Those are keyed by plain string, so the compiler does not
 * report a type added here without a row; it would show the generic error.
 */
export const errorScreenTypes = {
  plp: 'PLP_NO_RESULT',
  qcPlp: 'QC_PLP_NO_RESULT',
  pdp: 'EMPTY_PDP',
  search: 'SEARCH_NO_RESULTS',
  bag: 'EMPTY_BAG',
  wishlist: 'EMPTY_WISHLIST',
  orders: 'NO_ORDERS',
  storeOrders: 'NO_STORE_ORDERS',
  updateProfile: 'UPDATE_PROFILE',
  refunds: 'REFUNDS',
  kycNotCompleted: 'KYC_NOT_COMPLETED',
  /** The request failed. Use the empty states only after a successful response. */
  notLoaded: 'COULD_NOT_LOAD',
} as const;

export type ErrorScreenData = {
  /** Shown in capitals. */
  title: string;
  description?: string;
  /** Appended to the description; a tap calls `onPressPrimaryButton`. */
  link?: string;
  /**
   * Without a title the button is not drawn, though its handler can still serve the link.
   */
  primaryButtonTitle?: string;
  onPressPrimaryButton?: () => void;
  secondaryButtonTitle?: string;
  onPressSecondaryButton?: () => void;
  /** Takes precedence over `svgName`. */
  imgUri?: string;
  svgName?: IconName;
  showHeader?: boolean;
  /**
   * Also makes the message scrollable.
   */
  showTrendingChips?: boolean;
};

export const navigateToShop = () => navigate('ShopStack', { screen: navigationRoutes.Shop });

/** Leaves the empty bag, or the thank-you page above it. The bag closes, or its tab would open on it again. */
export async function leaveBagForShop() {
  // Runs before the first await, so the shop opens at once although the button ignores the
  // returned promise.
  navigateToShop();
  // In one step with the navigation, the browser's history would count this as a return to the shop.
  await afterPaint();
  closeOnTop(navigationRoutes.CartScreen);
}

/**
 * Builds the data for one type. Calling askToSignIn opens nothing yet: it returns the press
 * handler that will, so a row can call it during rendering.
 */
type Row = (
  signedIn: boolean,
  askToSignIn: (prompt: Omit<LoginPrompt, 'open'>) => () => void,
) => ErrorScreenData;

/**
 * Shared by both listing types. The description ends in a space because the link follows it
 * directly, and with no primary button title the link is the only way to the shop.
 */
const emptyListing: ErrorScreenData = {
  title: "Oops! Can't Find That",
  description: 'It seems this section is empty at the moment. Why not browse our ',
  link: 'Top Categories',
  onPressPrimaryButton: navigateToShop,
  imgUri: imgUrls.plp,
};
const startShopping = { primaryButtonTitle: 'Start Shopping', onPressPrimaryButton: navigateToShop };
/**
 * Expects the handler made by askToSignIn, not the prompt itself.
 */
const loginToView = (onPressPrimaryButton: () => void) => ({
  primaryButtonTitle: 'Login to view',
  onPressPrimaryButton,
});

/**
 * The undefined in the value type makes the lookup handle types that have no row.
 */
const rows: Record<string, Row | undefined> = {
  [errorScreenTypes.plp]: () => ({ ...emptyListing, showHeader: true }),
  [errorScreenTypes.qcPlp]: () => emptyListing,
  [errorScreenTypes.pdp]: () => ({
    title: 'STYLE Unavailable',
    description:
      "The product you're looking for is currently inaccessible. Please explore our other categories for more great options",
    primaryButtonTitle: 'SHOP CATEGORIES',
    onPressPrimaryButton: navigateToShop,
    imgUri: imgUrls.pdp,
    showHeader: true,
  }),
  [errorScreenTypes.search]: () => ({
    title: "Oops! Can't Find That ",
    description: 'Try a new keyword or explore our trending searches for some stylish inspiration',
    imgUri: imgUrls.search,
    showTrendingChips: true,
  }),
  // The order matters: leaveBagForShop must follow the startShopping spread to replace its
  // handler, or the bag would not be closed. When signed out, spreading false adds no wishlist
  // button.
  [errorScreenTypes.bag]: (signedIn) => ({
    title: 'YOUR BAG IS EMPTY',
    description: "Your cart is ready to roll, but it's feeling a bit empty without some stylish finds.",
    ...startShopping,
    onPressPrimaryButton: leaveBagForShop,
    ...(signedIn && {
      secondaryButtonTitle: 'ADD FROM WISHLIST',
      // Wrapped in a function, since a direct call would navigate while the row is being built.
      onPressSecondaryButton: () => navigate(navigationRoutes.WishListScreen),
    }),
    imgUri: imgUrls.cart,
  }),
  [errorScreenTypes.wishlist]: (signedIn, askToSignIn) => ({
    title: 'YOUR WISHLIST IS EMPTY',
    description:
      "Your style radar's primed and ready, but the wishlist whispers for some fashionable company.",
    ...(signedIn
      ? { primaryButtonTitle: 'Start WishListing', onPressPrimaryButton: navigateToShop }
      : loginToView(askToSignIn({ type: '' }))),
    imgUri: imgUrls.wishlist,
  }),
  [errorScreenTypes.orders]: (signedIn, askToSignIn) => ({
    title: 'NO ORDERS YET!',
    ...(signedIn
      ? {
          description:
            'You haven’t placed an order with us. start shopping to discover your style and enjoy great deals!',
          ...startShopping,
        }
      : {
          description: 'YOUR ORDER HISTORY IS EMPTY. LOGIN TO SEE YOUR PREVIOUS PURCHASES.',
          ...loginToView(askToSignIn({ type: 'ORDERS' })),
        }),
  }),
  // Has no button once signed in. Signed out, it uses the same login action as the online orders.
  [errorScreenTypes.storeOrders]: (signedIn, askToSignIn) => ({
    title: 'No Store Purchases Yet',
    ...(signedIn
      ? { description: 'Make a purchase at a Quelto store to see them here' }
      : {
          description: 'Login to view your in-store invoices',
          ...loginToView(askToSignIn({ type: 'ORDERS' })),
        }),
    svgName: 'NoStoreOrdersSvg',
  }),
  // Ignores the signed-in flag, so the login button stays until the caller removes the screen.
  [errorScreenTypes.updateProfile]: (_, askToSignIn) => ({
    title: 'WELCOME TO QUELTO FAM',
    description:
      'It looks like your profile is missing some details. Login or Sign up now to complete your profile',
    ...loginToView(askToSignIn({ type: 'UPDATE_PROFILE' })),
  }),
  // Unlike the other login prompts, this one also carries a route, which the store keeps for
  // navigating after login.
  [errorScreenTypes.refunds]: (signedIn, askToSignIn) => ({
    title: 'NO ACTIVE REFUNDS',
    ...(signedIn
      ? { description: 'Nothing here yet! Any processed refunds will appear once completed' }
      : {
          description: 'Nothing here yet! Login to see your refunds',
          ...loginToView(askToSignIn({ type: 'PROFILE', navigation: { name: navigationRoutes.Refunds } })),
        }),
    svgName: 'RefundsErrorSvg',
  }),
  [errorScreenTypes.kycNotCompleted]: () => ({
    title: 'KYC Pending',
    description:
      'You’ll be able to redeem your earnings once your KYC is complete and approved. Hang tight—or start the process if you haven’t already.',
    primaryButtonTitle: 'VIEW KYC PROGRESS',
    onPressPrimaryButton: () => navigate(navigationRoutes.CreatorsBottomTab, { screen: 'Profile' }),
    svgName: 'KYCStatusSvg',
  }),
  // Sets no actions, so the buttons depend on the onRetry and onClose given to the screen; without
  // them only the texts appear.
  [errorScreenTypes.notLoaded]: () => ({
    title: 'That did not load',
    description: 'Please check your connection and try again.',
  }),
};

/** Texts, image and actions for an error screen type. */
export function getErrorScreenData(type: string, userId: string, dispatch: AppDispatch): ErrorScreenData {
  const row = rows[type];
  // An empty user id counts as signed out. The outer function takes the prompt while the row is
  // built, and the inner one dispatches it on press.
  if (row) return row(!!userId, (prompt) => () => dispatch(setShowLoginModal({ open: true, ...prompt })));
  return {
    title: 'Error! ',
    primaryButtonTitle: stringConstants.exploreNew,
    // The fallback offers a way onward, since nothing is known about what the caller wanted to
    // show.
    onPressPrimaryButton: () => navigateToFeature('wtw'),
  };
}
