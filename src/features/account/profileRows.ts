import { addFirebaseEvent, eventName } from '#/core/analytics';
import { setShowLoginModal } from '#/core/globalSlice';
import { navigate, type PlainRouteName } from '#/core/navigation';
import type { AppDispatch } from '#/core/store';
import { navigationRoutes as routes } from '#/core/vocabulary';

const rowRoutes = new Map<string, PlainRouteName | typeof routes.PostOrderWebView>([
  ['addresses', routes.ModifyAddress],
  ['profile', routes.UpdateProfile],
  ['settings', routes.Settings],
  ['contact-us', routes.ContactUs],
  ['stores', routes.storeLocator],
  ['orders', routes.PostOrderWebView],
  ['refunds', routes.PostOrderWebView],
  ['chatbot', routes.PostOrderWebView],
  ['wishlist', routes.WishListScreen],
  ['creators', routes.CreatorsLandingPage],
  ['queltox', routes.XPerks],
  ['x-coins', routes.XCoins],
  ['rate-review', routes.UGC],
  ['quelto-it', routes.Discover],
  ['gift-card', routes.GiftCardLandingPage],
]);

const rowEvents = new Map<string, string>([
  ['creators', eventName.profile_tap_creators_program],
  ['stores', eventName.profile_view_store_locator],
  ['store-selector', eventName.profile_tap_plus_store_selector],
  ['gift-card', eventName.profile_tap_gc],
]);

const navigateToProfileItems = (label: string) => rowRoutes.get(label) ?? routes.ComingSoon;

export function profileFirebaseEvents(label: string) {
  const event = rowEvents.get(label);
  if (event) addFirebaseEvent(event);
}

/** Opens the screen of a profile row; a guest signs in first. */
export function openProfileRow(dispatch: AppDispatch, label: string, isSignedIn: boolean) {
  const route = navigateToProfileItems(label);
  const page = {
    item: label,
    fromProfile: true,
    useOverlay: false,
    showHeader: false,
    injectJavaScript: true,
  };
  if (isSignedIn) {
    addFirebaseEvent(`profile_tap_${label}`);
    if (route === routes.PostOrderWebView) navigate(route, page);
    else navigate(route);
  } else {
    const navigation =
      route === routes.PostOrderWebView
        ? { name: route, params: { ...page, fromLogin: true } }
        : { name: route };
    dispatch(setShowLoginModal({ open: true, type: 'PROFILE', navigation }));
  }
  if (route === routes.UGC) addFirebaseEvent(eventName.profile_view_rating_and_review_page);
}
