import { useMemo } from 'react';
import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { allTypes, typeChips, typeOfChip } from '#/core/utils/productTypes';
import { stringConstants } from '#/core/vocabulary';
import { Chips, LoadFailed, Text } from '#/ui';
import { NewAndPopularShimmer } from '#/ui/molecules/ListingShimmers/NewAndPopularShimmer';
import { ProductList } from '#/ui/organisms/ProductList/ProductList';
import { selectTopProducts } from '../../searchSlice';
import { useTopProducts } from '../../useTopProducts';
import { TrendingStyles } from './TrendingStyles';

/** The title of the trending products and a chip for each product type among them. */
export function TrendingChips({ onChoose }: { onChoose: (type: string) => void }) {
  const styles = TrendingStyles(usePalette());
  const types = useAppSelector((state) => state.search.topProductsChips);
  const chosen = useAppSelector((state) => state.search.topProductsType);
  const isLoading = useAppSelector((state) => state.search.trendingProductLoading);
  const hasProducts = useAppSelector((state) => state.search.topProducts.length > 0);
  const chips = useMemo(() => types && typeChips(types), [types]);
  return (
    <View style={styles.chips}>
      <Text variant="h2" uppercase accessibilityRole="header" style={styles.title}>
        {stringConstants.trending}
      </Text>
      <Chips
        chipsData={chips}
        selectedChip={chosen || allTypes}
        isChipsLoading={isLoading || hasProducts}
        handleChipStateChange={({ name }) => onChoose(typeOfChip(name))}
      />
    </View>
  );
}

export function Trending() {
  const products = useAppSelector(selectTopProducts);
  const totalCount = useAppSelector((state) => state.search.topProductsTotalCount);
  const type = useAppSelector((state) => state.search.topProductsType);
  const isLoading = useAppSelector((state) => state.search.trendingProductLoading);
  const hasFailed = useAppSelector((state) => state.search.topProductsPaging.status === 'failed');
  const askForProducts = useTopProducts();

  const failure = hasFailed ? (
    <LoadFailed message="The trending styles could not be loaded." onRetry={() => askForProducts()} />
  ) : undefined;
  if (isLoading) return <NewAndPopularShimmer />;
  if (!products.length) return failure;
  return (
    <ProductList
      data={products}
      keyProp={type}
      showProductCount={{ totalCount }}
      ListFooterComponent={failure}
      onEndReached={() => askForProducts()}
    />
  );
}
