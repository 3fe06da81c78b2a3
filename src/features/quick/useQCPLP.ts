import { useEffect, useLayoutEffect, useMemo } from 'react';
import { addFirebaseEvent, eventName, recordLog } from '#/core/analytics';
import { isScreenFocused } from '#/core/navigation';
import { useAppSelector, useAppStore } from '#/core/store';
import { quickReach } from '#/features/delivery/quickDelivery';
import { firstChip, getChipParams } from '#/features/listing/chips';
import { pageSize } from '#/features/listing/listingApi';
import type { ListingChip, ListingFilters } from '#/features/listing/types';
import { hasMore, type Listing, type ListingControls } from '#/features/listing/useListing';
import {
  fetchPLPChipsData,
  fetchPLPFiltersData,
  fetchProductList,
  setSelectedChip,
  setSelectedFilters,
  updateProductList,
} from './qcPLPSlice';

const listing: Listing = { filters: {}, pinnedProducts: [] };

/** A filter wins over a chip of the same name, on every page alike. */
const queryOf = (chip: ListingChip, filters: ListingFilters) => ({ ...getChipParams(chip), ...filters });

/** Loads, pages and narrows the quick-delivery listing. A list that has products is kept from visit to visit. */
export function useQCPLP(): ListingControls {
  const { dispatch, getState } = useAppStore();
  const isFocused = isScreenFocused();
  const list = useAppSelector((state) => state.qcPLP);
  const location = useAppSelector((state) => state.global.location);
  const reach = useAppSelector(quickReach);
  const isLocating = useAppSelector(({ global, clickPost }) => !global.location && clickPost.loading);
  const { selectedChip, selectedFilters } = list;
  const filters = useMemo(() => queryOf(selectedChip, selectedFilters), [selectedChip, selectedFilters]);

  const currentQuery = () => queryOf(getState().qcPLP.selectedChip, getState().qcPLP.selectedFilters);

  function fetchProductListData(refetch: boolean) {
    const params = { page: refetch ? 1 : getState().qcPLP.pageCount, limit: pageSize };
    dispatch(fetchProductList({ refetch, params, filters: { quick_com: true, ...currentQuery() } }));
  }

  function fetchFiltersData(refetch: boolean) {
    dispatch(fetchPLPFiltersData({ refetch, params: {}, filters: currentQuery() }));
  }

  function selectChip(chip: ListingChip) {
    dispatch(setSelectedChip(chip));
    dispatch(setSelectedFilters({}));
    fetchProductListData(true);
    fetchFiltersData(true);
  }

  // Also on a new position: after a cold start from a link, the position arrives later than the first page.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the functions read the store when they are called
  useLayoutEffect(() => {
    if (!isFocused || getState().qcPLP.productList.length) return;
    selectChip(firstChip);
    dispatch(fetchPLPChipsData({}));
  }, [isFocused, location?.lat, location?.lon]);

  useEffect(() => {
    dispatch(updateProductList({ location, eligibleDistanceInKm: reach }));
  }, [dispatch, location, reach]);

  return {
    listing,
    list,
    // A search that goes on after a failed page has no products to show yet either.
    isBusy: isLocating || !list.listQuery || list.loading || (list.isPLPLoading && !list.productList.length),
    chip: selectedChip,
    filters,
    fixedFilters: getChipParams(selectedChip),
    isFocused,
    hasChips: true,
    hasFilters: true,
    loadMore() {
      const current = getState().qcPLP;
      if (current.loading || current.isPLPLoading || !hasMore(current, listing)) return;
      recordLog('PLP', 'onEndReached called - manual pagination');
      fetchProductListData(false);
    },
    retry() {
      const { hasFailed, pageCount, PLPChipsData, filtersData } = getState().qcPLP;
      if (!hasFailed) return;
      fetchProductListData(pageCount === 1);
      if (!PLPChipsData.length) dispatch(fetchPLPChipsData({}));
      if (!Object.keys(filtersData).length) fetchFiltersData(true);
    },
    chooseChip(chip) {
      recordLog('PLP', 'applied chips');
      selectChip(chip);
      addFirebaseEvent(eventName.PLP_Chips_Tap, { chip_name: chip.attribute_label });
    },
    applyFilters(picks) {
      recordLog('PLP', 'applied filters');
      dispatch(setSelectedFilters(picks));
      fetchProductListData(true);
      // The count decides whether the sheet can be applied, so it must follow a clear too.
      fetchFiltersData(false);
    },
  };
}
