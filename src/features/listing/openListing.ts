import type { UnknownAction } from '@reduxjs/toolkit';
import { navigate } from '#/core/navigation';
import { navigationRoutes } from '#/core/vocabulary';
import { resetSearchProductList } from '#/features/search/plpSearchSlice';
import { setLatestSearchValue } from '#/features/search/searchSlice';
import { resetProductList } from './plpSlice';
import type { ListingFilters, ProductSummary } from './types';

/** The collection of sizes that are about to run out; its listing asks for the shopper's own sizes. */
export const CUTSIZE_COLLECTION_ID = '314582007970';

export type ListingTarget = {
  /** "collection", "search_type", "product_type", "feature" or another attribute of products. */
  key: string;
  value: string;
  dispatch: (action: UnknownAction) => unknown;
  title?: string;
  /** Unchecked: links and remote configuration supply them. */
  filters?: Record<string, unknown>;
  /** Shown before all others. */
  pinnedProducts?: ProductSummary[];
  /** Opens the results of a search, not a listing. */
  toSearch?: boolean;
  /** Opens above the coupons screen instead of inside a tab, so that back returns there. */
  fromCoupons?: boolean;
  voice_search?: boolean;
  fromSale?: boolean;
};

const queryKeys: Record<string, string | undefined> = { collection: 'collection_id', search_type: 'keyword' };

/** Opens the app page named by a tile or link; unknown names are ignored. */
export function navigateToFeature(feature: string) {
  switch (feature) {
    case 'wtw':
      return navigate('wtwStack', { screen: navigationRoutes.WTW, params: { isWTW: false } });
    case 'wtw-dropping-soon':
      return navigate('wtwStack', { screen: navigationRoutes.WTW, params: { isWTW: true } });
    case 'gift-card':
      return navigate(navigationRoutes.GiftCardLandingPage);
    case 'sale':
      return navigate(navigationRoutes.SaleHome);
    case 'quelto-it':
      return navigate(navigationRoutes.Discover);
    case 'quick-com':
      return navigate(navigationRoutes.QC_PLP);
  }
}

/** Opens a listing of products, or a page of the app: the one way in for tiles, chips, links and searches. */
export function navigateToPLP2({
  key,
  value,
  dispatch,
  title = '',
  filters = {},
  pinnedProducts = [],
  toSearch = false,
  fromCoupons = false,
  voice_search = false,
  fromSale = false,
}: ListingTarget) {
  if (key === 'feature') return navigateToFeature(value);
  dispatch(toSearch ? resetSearchProductList([]) : resetProductList([]));
  const listingRoute = fromCoupons ? navigationRoutes.CouponPLP : navigationRoutes.PLP;
  navigate(toSearch ? navigationRoutes.PLPSearch : listingRoute, {
    category: key,
    title,
    key: queryKeys[key] ?? key,
    value,
    filters: filters as ListingFilters,
    pinnedProducts,
    isCutSizeCollection: value === CUTSIZE_COLLECTION_ID,
    voice_search,
    fromSale,
  });
  if (toSearch) dispatch(setLatestSearchValue(title));
}
