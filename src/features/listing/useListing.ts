import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { recordLog } from '#/core/analytics';
import { isScreenFocused } from '#/core/navigation';
import { type RootState, useAppSelector, useAppStore } from '#/core/store';
import { globalPageLimit } from '#/core/vocabulary';
import { quickReach } from '#/features/delivery/quickDelivery';
import { firstChip, getChipParams } from './chips';
import type { ListActions, ListState } from './listState';
import { fetchPLPFiltersData } from './plpSlice';
import type { ListingChip, ListingFilters, ProductSummary } from './types';

/** Identifies a listing. Compared by reference: a new object starts a new listing. */
export type Listing = {
  /** Kind of `value`, as passed by the caller. */
  category?: string;
  /** Query parameter for `value`; without it only the filters select the products. */
  key?: string;
  value?: string;
  filters: ListingFilters;
  pinnedProducts: ProductSummary[];
  voice_search?: boolean;
};

/** The slice that a kind of listing lives in. */
export type ListingSource = {
  /** False for text and photo searches, whose results are too varied for chips. */
  hasChips: (listing: Listing) => boolean;
  actions: ListActions;
  reset: (pinned: ProductSummary[]) => UnknownAction;
  read: (state: RootState) => ListState;
};

type Choice = { listing: Listing; chip: ListingChip; filters: ListingFilters };

const isPhoto = ({ category }: Listing) => category === 'image_type';

/** Photo results are counted as shown; other lists count the received products, since some may be filtered out. */
export const hasMore = (list: ListState, listing: Listing) =>
  (isPhoto(listing) ? list.productList.length : list.productListCount) < list.productListTotalCount;

/**
 * Loads, paginates and filters a screen's listing, and restores it when another screen has used the slice in the
 * meantime.
 */
export function useListing(source: ListingSource, listing: Listing) {
  const { actions, reset, read } = source;
  const { dispatch, getState } = useAppStore();
  const isFocused = isScreenFocused();
  const { category, key, value, pinnedProducts } = listing;

  // Screens share the slice, and a link may empty it while this one is still in front: only its own query counts.
  const held = useAppSelector(read);
  const own = useRef<ListState>(undefined);
  const ownQuery = useRef<number>(undefined);
  if (held.listQuery === ownQuery.current) own.current = held;
  const list = own.current;
  const dispatchOwn = (action: UnknownAction) => {
    dispatch(action);
    ownQuery.current = read(getState()).listQuery;
  };

  // New route params reset the selection to the "ALL" chip.
  const [choice, setChoice] = useState<Choice>();
  const { chip, filters } =
    choice?.listing === listing ? choice : { chip: firstChip, filters: listing.filters };

  const inQuery = (others: ListingFilters): ListingFilters =>
    key && value !== undefined ? { [key]: value, ...others } : others;

  const requestPage = (refetch: boolean, wanted = filters) => {
    const state = read(getState());
    // The total is still unknown when a search for quick deliveries fails on a later page.
    if (!refetch && state.pageCount > 1 && !state.hasFailed && !hasMore(state, listing)) return;
    if (isPhoto(listing)) {
      const page = refetch ? 1 : Math.floor(state.productList.length / globalPageLimit) + 1;
      const photo = { refetch, page, limit: globalPageLimit, im_url: value ?? '' };
      dispatchOwn(actions.fetchImageSearchProductList(photo));
      return;
    }
    const page = refetch ? 1 : state.pageCount;
    const params = { page, limit: globalPageLimit, category, voice_search: listing.voice_search };
    dispatchOwn(actions.fetchProductList({ refetch, params, filters: inQuery(wanted) }));
  };

  const requestFilters = (refetch: boolean, wanted: ListingFilters) => {
    if (isPhoto(listing)) return;
    dispatch(fetchPLPFiltersData({ refetch, params: { category }, filters: inQuery(wanted) }));
  };

  /** Fetches the groups for the whole listing, and the count for the current selection. */
  const refreshFilters = () => {
    requestFilters(true, listing.filters);
    if (filters !== listing.filters) requestFilters(false, filters);
  };

  const requestChips = () => {
    if (source.hasChips(listing)) dispatch(actions.fetchPLPChipsData(inQuery(listing.filters)));
  };

  const opened = useRef<Listing>(undefined);
  const open = () => {
    opened.current = listing;
    dispatch(reset(pinnedProducts));
    requestPage(true, listing.filters);
    requestChips();
  };
  const restore = (former: ListState) => {
    dispatchOwn(actions.restoreList(former));
    if (former.loading || former.isPLPLoading) requestPage(former.loading);
    if (former.isChipsLoading) requestChips();
  };

  // A layout effect, so that another screen's listing does not flash.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the screen comes to the front, or gets another listing
  useLayoutEffect(() => {
    if (!isFocused) return;
    if (opened.current !== listing) open();
    else if (own.current && own.current.listQuery !== read(getState()).listQuery) restore(own.current);
    refreshFilters();
  }, [isFocused, listing]);

  const location = useAppSelector((state) => state.global.location);
  const reach = useAppSelector(quickReach);
  useEffect(() => {
    if (location) dispatch(actions.updateProductList({ location, eligibleDistanceInKm: reach }));
  }, [dispatch, actions, location, reach]);

  const choose = (wanted: Omit<Choice, 'listing'>, showPinned: boolean) => {
    if (pinnedProducts.length) dispatch(reset(showPinned ? pinnedProducts : []));
    setChoice({ listing, ...wanted });
    requestPage(true, wanted.filters);
  };

  return {
    listing,
    list,
    /** Nothing to show yet: the first page is loading, or about to be requested. */
    isBusy: !list || list.loading || (!isPhoto(listing) && list.pageCount === 1 && !list.hasFailed),
    chip,
    /** Filters currently applied. */
    filters,
    /** Filters that remain when the shopper clears the selection. */
    fixedFilters: inQuery({ ...listing.filters, ...getChipParams(chip) }),
    isFocused,
    hasChips: source.hasChips(listing),
    /** Photo search has no filters. */
    hasFilters: !isPhoto(listing),
    loadMore: () => {
      const { loading, isPLPLoading, productList } = read(getState());
      if (loading || isPLPLoading || !productList.length) return;
      recordLog('PLP', 'onEndReached called');
      requestPage(false);
    },
    retry: () => {
      const isFirstPage = !list?.productList.length;
      requestPage(isFirstPage);
      // A first-page retry also repeats the other requests that failed with it.
      if (!isFirstPage) return;
      if (!list?.PLPChipsData.length) requestChips();
      refreshFilters();
    },
    chooseChip: (chosen: ListingChip) => {
      recordLog('PLP', 'applied chips');
      const wanted = { ...listing.filters, ...getChipParams(chosen) };
      requestFilters(true, wanted);
      choose({ chip: chosen, filters: wanted }, chosen.attribute_label === firstChip.attribute_label);
    },
    applyFilters: (picks: ListingFilters, cleared = false) => {
      recordLog('PLP', 'applied filters');
      const wanted = { ...listing.filters, ...getChipParams(chip), ...picks };
      requestFilters(false, wanted);
      choose({ chip, filters: wanted }, cleared);
    },
  };
}

export type ListingControls = ReturnType<typeof useListing>;
