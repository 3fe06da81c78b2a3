import type { UnknownAction } from '@reduxjs/toolkit';
import { navigate, type ParamsArgument, type PlainRouteName, type RouteName } from '#/core/navigation';
import { getMultipleRemoteConfigData } from '#/core/remoteConfig';
import { ownValue } from '#/core/utils/ownValue';
import { navigationRoutes as routes } from '#/core/vocabulary';
import { navigateToPLP2 } from '#/features/listing/openListing';
import type { Link } from './link';

const giftCardPages = new Map<string, PlainRouteName>([
  ['buy', routes.GiftCardBuyPage],
  ['past-purchases', routes.GiftCardPastPurchasesPage],
  ['redeem', routes.GiftCardRedeem],
  ['about', routes.GiftCardTnCPage],
  ['faqs', routes.GiftCardFaqsPage],
]);

/** The page that a path under "gift-card" names. */
export const navigateToGiftCard = (page = '') =>
  navigate(giftCardPages.get(page) ?? routes.GiftCardLandingPage);

/** Creates a link handler that always opens the given route. */
export const to =
  <Name extends RouteName>(route: Name, ...params: ParamsArgument<Name>) =>
  () =>
    navigate(route, ...params);

/** The short-video feed, at the capsule that a shared link names. */
export const openCapsule = ({ segments: [, collectionId] }: Link) =>
  navigate(routes.Discover, collectionId ? { isFromDeepLinking: true, collectionId } : undefined);

/** The tab of new arrivals. */
export const openNewPage = () => navigate('wtwStack', { screen: routes.WTW, params: { isWTW: false } });
/** The upcoming drop, on the same tab. */
export const openLaunchingSoon = () => navigate('wtwStack', { screen: routes.WTW, params: { isWTW: true } });

/** Opens a collection by its web shop name. The collection overrides conflicting link parameters. */
export function openCollection(
  name: string,
  dispatch: (action: UnknownAction) => unknown,
  query: Record<string, unknown> = {},
) {
  const { productTypes } = getMultipleRemoteConfigData(['productTypes']);
  const entry = ownValue(productTypes, name);
  if (!entry && (name === 'new-drops' || name === 'new-arrivals')) return openNewPage();
  const { type: key, value, filters } = { type: 'name', value: name, filters: {}, ...entry };
  const all = { ...query, ...filters };
  navigateToPLP2({ key, value, title: name, dispatch, ...(Object.keys(all).length > 0 && { filters: all }) });
}
