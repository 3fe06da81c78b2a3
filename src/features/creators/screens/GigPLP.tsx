import { createSelector } from '@reduxjs/toolkit';
import { useState } from 'react';
import { View } from 'react-native';
import { getRouteParams, navigate } from '#/core/navigation';
import { type RootState, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { navigationRoutes, svgIconsName } from '#/core/vocabulary';
import { BagSizeSheet } from '#/features/cart/components/BagSizeSheet';
import {
  type FilterSource,
  PLPFilterModal,
} from '#/features/listing/components/PLPFilterModal/PLPFilterModal';
import { PLPItem22Shimmers } from '#/features/listing/components/PLPShimmers/PLPShimmers';
import { fetchPLPFiltersData } from '#/features/listing/plpSlice';
import type { ProductSummary } from '#/features/listing/types';
import { ErrorScreen, errorScreenTypes, IconButton, LoadFailed, ProductList, Text } from '#/ui';
import { CreatorsHeader } from '../components/CreatorsHeader';
import { GigOrderButton } from '../components/GigOrderButton';
import { GigPayer } from '../components/GigPayer';
import { fillPlaceholders, useCreatorsCopy } from '../useCreatorsCopy';
import { useGigPicks } from '../useGigPicks';
import { gigCategory, useGigPLP } from '../useGigPLP';
import { GigPLPStyles } from './GigPLPStyles';

const selectFacets = createSelector(
  (state: RootState) => state.plp.filtersData,
  ({ 'delivery time': _, ...facets }) => facets,
);

/** The listing's filters without the delivery time: a gig's order always goes by standard delivery. */
const filterSource: FilterSource = {
  read: (state) => ({ ...state.plp, filtersData: selectFacets(state) }),
  request: fetchPLPFiltersData,
};

/** The products of a gig, from which the creator picks the ones to order. */
export function GigPLP() {
  const styles = GigPLPStyles(usePalette());
  const copy = useCreatorsCopy();
  const route: Parameters<typeof useGigPLP>[0] = getRouteParams<'GigPLP'>().params ?? {};
  const maxOrderQuantity = Number(route.maxOrderQuantity) || 1;
  const { data, fixedParams, selectedParams, loadMore, retry, applyFilters } = useGigPLP(route);
  const { picks, isLimitShown, askedProduct, togglePick, pickSize, closeSizeSheet } =
    useGigPicks(maxOrderQuantity);
  const [isFilterOpen, setFilterOpen] = useState(false);

  const { products, totalProducts, paging } = data;
  const hasFailed = paging.status === 'failed';
  // The filter button stays when nothing matches, so that the filter can be cleared.
  const hasControls = products.length > 0 || picks.length > 0 || Object.keys(selectedParams).length > 0;
  const allowance =
    maxOrderQuantity === 1
      ? copy.creators_gig_plp_max_order_quantity_text
      : copy.creators_gig_plp_max_order_quantity_text_2;

  function sizeLabel({ shopify_product_id }: ProductSummary) {
    const size = picks.find(({ product_id }) => product_id === shopify_product_id)?.size;
    return size ? `SIZE ${size}` : undefined;
  }

  function renderGrid() {
    if (!products.length) {
      if (paging.status === 'loading') return <PLPItem22Shimmers />;
      if (hasFailed) return <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={retry} />;
      // The listing's empty state without a second header.
      return <ErrorScreen type={errorScreenTypes.qcPlp} />;
    }
    return (
      <ProductList
        data={products}
        showCheckbox
        showCarousel
        ignoreOffers
        showColors={false}
        showWishlistIcon={false}
        navToPDP={false}
        selectedProducts={picks.map(({ product_id }) => product_id)}
        getBadgeLabel={sizeLabel}
        onPressAddToCart={togglePick}
        onEndReached={loadMore}
        showProductCount={{ totalCount: totalProducts }}
        ListFooterComponent={
          hasFailed ? <LoadFailed message="More styles could not be loaded." onRetry={retry} /> : undefined
        }
      />
    );
  }

  return (
    <View style={styles.page}>
      <CreatorsHeader title={copy.creators_gig_plp_title} childrenContainerStyle={styles.page}>
        {hasControls && (
          <View style={styles.bar}>
            <View style={styles.allowance}>
              <Text variant="textRegular14">{fillPlaceholders(allowance, { maxOrderQuantity })}</Text>
              <GigPayer />
            </View>
            {fixedParams && (
              <IconButton
                accessibilityLabel="Filter and sort"
                svgIconProps={{ name: svgIconsName.FilterSvg, height: vs(20), width: s(20) }}
                onPress={() => setFilterOpen(true)}
                style={styles.filter}
              />
            )}
          </View>
        )}
        <View style={styles.grid}>
          {renderGrid()}
          {isLimitShown && (
            <Text variant="textMedium12" role="alert" aria-live="polite" style={styles.limit}>
              {fillPlaceholders(copy.creators_gig_plp_max_order_quantity_error_message, { maxOrderQuantity })}
            </Text>
          )}
        </View>
        {hasControls && (
          <GigOrderButton
            title={copy.creators_gig_plp_place_order_button_text}
            disabled={!picks.length}
            onPress={() => navigate(navigationRoutes.SavedAddress, { fromCreator: true })}
          />
        )}
      </CreatorsHeader>
      <BagSizeSheet product={askedProduct} close={closeSizeSheet} onPick={pickSize} isStandardDelivery />
      {fixedParams && (
        <PLPFilterModal
          showModal={isFilterOpen}
          closeModal={() => setFilterOpen(false)}
          callback={applyFilters}
          selectedFilter={selectedParams}
          category={gigCategory}
          params={fixedParams}
          source={filterSource}
        />
      )}
    </View>
  );
}
