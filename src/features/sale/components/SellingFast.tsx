import { useMemo } from 'react';
import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { typeChips } from '#/core/utils/productTypes';
import { Chips, SectionFailed } from '#/ui';
import { NewAndPopularShimmer } from '#/ui/molecules/ListingShimmers/NewAndPopularShimmer';
import { ProductList } from '#/ui/organisms/ProductList/ProductList';
import { useTrending } from '../useTrending';
import { SellingFastStyles } from './SellingFastStyles';

type SellingFastChipsProps = { chip: string; onChoose: (chip: string) => void };

/** A chip for each product type of the sale. */
export function SellingFastChips({ chip, onChoose }: SellingFastChipsProps) {
  const styles = SellingFastStyles(usePalette());
  const types = useAppSelector((state) => state.SaleHome.topProductsChips);
  const isLoading = useAppSelector((state) => state.SaleHome.trendingProductLoading);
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

export function SellingFast({ chip }: { chip: string }) {
  const products = useAppSelector((state) => state.SaleHome.topProducts);
  const totalCount = useAppSelector((state) => state.SaleHome.topProductsTotalCount);
  const isLoading = useAppSelector((state) => state.SaleHome.trendingProductLoading);
  const hasFailed = useAppSelector((state) => state.SaleHome.hasTrendingFailed);
  const askForProducts = useTrending();

  const failure = hasFailed ? (
    <SectionFailed onRetry={() => askForProducts(chip, !products.length)} />
  ) : undefined;
  if (isLoading) return <NewAndPopularShimmer />;
  if (!products.length) return failure;
  return (
    <ProductList
      data={products}
      keyProp={chip}
      showProductCount={{ totalCount }}
      ListFooterComponent={failure}
      onEndReached={() => askForProducts(chip)}
    />
  );
}
