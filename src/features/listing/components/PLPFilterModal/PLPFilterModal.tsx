import { useState } from 'react';
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';
import { type RootState, useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { stringConstants } from '#/core/vocabulary';
import { AnimatedBottomSheet, CollapsibleGroup, LoadFailed } from '#/ui';
import { fetchPLPFiltersData } from '../../plpSlice';
import type { FilterFacets, ListingFilters } from '../../types';
import { SheetFooter } from '../SheetFooter/SheetFooter';
import { getFilterCount } from './choices';
import { FilterGroup } from './FilterGroup';
import { PLPFilterModalStyles } from './PLPFilterModalStyles';

/** Access to the slice that holds a listing's filter groups. */
export type FilterSource = {
  read: (state: RootState) => {
    filtersData: FilterFacets;
    filteredProductCount: number | null;
    isFilterLoading: boolean;
  };
  request:
    | typeof fetchPLPFiltersData
    | ((request: Parameters<typeof fetchPLPFiltersData>[0]) => { type: string });
};

const ofListings: FilterSource = { read: (state) => state.plp, request: fetchPLPFiltersData };

type PLPFilterModalProps = {
  showModal: boolean;
  closeModal: () => void;
  /** Called with the selected filters, or with none and `cleared`. */
  callback: (filters: ListingFilters, cleared?: boolean) => void;
  /** Filters currently applied. */
  selectedFilter: ListingFilters;
  category?: string;
  /** The listing's fixed parameters, sent with any selection. */
  params: ListingFilters;
  source?: FilterSource;
  showFilterCount?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  footerContainerStyle?: StyleProp<ViewStyle>;
};

/** Values of a group that show before "View More". */
const firstValues = 10;

/** Filter and sort sheet. The list does not change until "APPLY" is pressed. */
export function PLPFilterModal({
  showModal,
  closeModal,
  callback,
  selectedFilter,
  category,
  params,
  source = ofListings,
  showFilterCount = true,
  containerStyle,
  footerContainerStyle,
}: PLPFilterModalProps) {
  const dispatch = useAppDispatch();
  const palette = usePalette();
  const styles = PLPFilterModalStyles(palette);
  const deliverySla = useAppSelector((state) => state.global.deliverySla);
  const facets = useAppSelector((state) => source.read(state).filtersData);
  const count = useAppSelector((state) => source.read(state).filteredProductCount);
  const isLoading = useAppSelector((state) => source.read(state).isFilterLoading);

  // Choices that were not applied are still there at the next opening, unless the listing has changed.
  const [pending, setPending] = useState({ facets, selectedFilter, filters: selectedFilter });
  const isCurrent = pending.facets === facets && pending.selectedFilter === selectedFilter;
  const filters = isCurrent ? pending.filters : selectedFilter;
  const [expandedLists, setExpandedLists] = useState<Record<string, boolean>>({});

  const requestFilters = (refetch: boolean, wanted: ListingFilters) =>
    dispatch(source.request({ refetch, params: { category }, filters: { ...params, ...wanted } }));
  const choose = (wanted: ListingFilters, needsCount: boolean) => {
    setPending({ facets, selectedFilter, filters: wanted });
    if (needsCount) requestFilters(false, wanted);
  };
  const clearFilters = () => {
    closeModal();
    callback({}, true);
  };
  const onPressSeeResults = () => {
    closeModal();
    callback(filters);
  };

  const groups = Object.entries(facets);
  // Quick delivery is filtered on the device, so its count is unknown until the products load.
  const isCountKnown =
    showFilterCount && !isLoading && count !== null && groups.length > 0 && filters.quick_com === undefined;
  return (
    <AnimatedBottomSheet
      isOpen={showModal}
      backdropOnPress={closeModal}
      height={vs(465)}
      grabberPosition="header"
    >
      {groups.length ? (
        <CollapsibleGroup
          data={groups}
          titleKey={0}
          displayCount
          getCount={([group]) => getFilterCount(filters, group)}
          isViewAll
          expandedLists={expandedLists}
          toggleExpandList={(group) => setExpandedLists((lists) => ({ ...lists, [group]: !lists[group] }))}
          containerStyle={[styles.groups, containerStyle]}
          childrenContainerStyle={styles.group}
        >
          {([group, values], showAll) => (
            <FilterGroup
              group={group}
              values={showAll ? values : values.slice(0, firstValues)}
              deliverySla={deliverySla}
              filters={filters}
              choose={choose}
            />
          )}
        </CollapsibleGroup>
      ) : (
        <View style={styles.message}>
          {isLoading ? (
            <ActivityIndicator accessibilityLabel="Loading filters" color={palette.primaryText} />
          ) : (
            <LoadFailed
              message="The filters could not be loaded."
              onRetry={() => requestFilters(true, filters)}
            />
          )}
        </View>
      )}
      <SheetFooter
        clearTitle={stringConstants.clear}
        onClear={clearFilters}
        applyTitle={`${stringConstants.apply} ${isCountKnown ? `(${count})` : ''}`}
        onApply={onPressSeeResults}
        canApply={count !== 0}
        isLoading={isLoading}
        style={footerContainerStyle}
      />
    </AnimatedBottomSheet>
  );
}
