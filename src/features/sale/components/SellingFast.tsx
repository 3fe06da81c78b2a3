/*
 * Shows the sale's trending products as a paged list, with chips to choose a product type. The
 * chosen chip is held by the caller, and a press only reports the new name. Neither component
 * requests the first page on mounting; the list asks for further pages at its end and on a retry.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { isLoadingFirstPage } from '#/core/store/paging';
import { typeChips } from '#/core/utils/productTypes';
import { Chips, SectionFailed } from '#/ui';
import { NewAndPopularShimmer } from '#/ui/molecules/ListingShimmers/NewAndPopularShimmer';
import { ProductList } from '#/ui/organisms/ProductList/ProductList';
import { fetchTrendingPage } from '../SaleHomeSlice';
import { SellingFastStyles } from './SellingFastStyles';

type SellingFastChipsProps = { chip: string; onChoose: (chip: string) => void };

/** A chip for each product type of the sale. */
export function SellingFastChips({ chip, onChoose }: SellingFastChipsProps) {
  const styles = SellingFastStyles(usePalette());
  const types = useAppSelector((state) => state.SaleHome.topProductsChips);
  const isLoading = useAppSelector((state) => isLoadingFirstPage(state.SaleHome.topProductsPaging));
  // Stays null until a response has brought the types.
  const chips = useMemo(() => types && typeChips(types), [types]);
  return (
    <View style={styles.chips}>
      <Chips
        chipsData={chips}
        selectedChip={chip}
        isChipsLoading={isLoading}
        handleChipStateChange={({ name }) => onChoose(name)}
      />
    </View>
  );
}

/**
 * The chip must be the one whose products are in the store, because further pages are requested
 * for it and added to that list.
 */
export function SellingFast({ chip }: { chip: string }) {
  const products = useAppSelector((state) => state.SaleHome.topProducts);
  const totalCount = useAppSelector((state) => state.SaleHome.topProductsTotalCount);
  const isLoading = useAppSelector((state) => isLoadingFirstPage(state.SaleHome.topProductsPaging));
  const hasFailed = useAppSelector((state) => state.SaleHome.topProductsPaging.status === 'failed');
  const dispatch = useAppDispatch();

  // Asks without refetch, so a retry or the end of the list keeps the products that are already
  // shown.
  const loadPage = () => dispatch(fetchTrendingPage(chip));
  const failure = hasFailed ? <SectionFailed onRetry={loadPage} /> : undefined;
  // Comes before the check for an empty list, which would otherwise leave the place blank during
  // the first load. With no products, the failure notice stands alone; with some, it becomes the
  // list's footer.
  if (isLoading) return <NewAndPopularShimmer />;
  if (!products.length) return failure;
  return (
    <ProductList
      data={products}
      keyProp={chip}
      showProductCount={{ totalCount }}
      ListFooterComponent={failure}
      onEndReached={loadPage}
    />
  );
}
