import { View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { useAppSelector, usePalette } from '#/core/store';
import type { ProductSummary } from '#/features/listing/types';
import { ProductList, type ProductListProps, Shimmer } from '#/ui';
import { AddOnsHeight, AddOnsStyles, AddOnsWidth } from './AddOnsStyles';

const tile = { height: AddOnsHeight, width: AddOnsWidth };

/** With `isOtherLoading`, the short form that ends a rail while its next page loads. */
export function AddOnShimmers({ isOtherLoading = false }: { isOtherLoading?: boolean }) {
  const styles = AddOnsStyles(usePalette());
  return (
    <View>
      {!isOtherLoading && <Shimmer height={24} width={200} style={styles.shimmerHeading} />}
      <View style={[styles.shimmerRow, !isOtherLoading && styles.rail]}>
        {(isOtherLoading ? [0, 1] : [0, 1, 2, 3]).map((key) => (
          <View key={key} style={styles.shimmerTile}>
            <Shimmer {...tile} />
            <Shimmer height={20} width={80} />
          </View>
        ))}
      </View>
    </View>
  );
}

export const useNotInBag = (products: ProductSummary[]) =>
  useAppSelector(
    ({ cart }) =>
      products.filter(
        (product) =>
          !cart.cartProductList.some((line) => line.product_id === Number(product.shopify_product_id)),
      ),
    shallowEqual,
  );

/** A row of small tiles with a price and an add icon. */
export function AddOnRail(props: ProductListProps<ProductSummary>) {
  const styles = AddOnsStyles(usePalette());
  return (
    <ProductList
      horizontal
      dimensions={tile}
      showDetails={false}
      showPrice
      showAddToCartIcon
      showWishlistIcon={false}
      contentContainerStyle={styles.rail}
      {...props}
    />
  );
}
