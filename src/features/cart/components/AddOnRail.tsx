import { useEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { useAppSelector, usePalette } from '#/core/store';
import type { ProductSummary } from '#/features/listing/types';
import { afterShown } from '#/platform/afterShown';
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

/** The products that are not in the bag. One that is added stays for a second, or the next would slide under the finger. */
export function useNotInBag(products: ProductSummary[]) {
  const inBag = useAppSelector(
    ({ cart }) => cart.cartProductList.map((line) => line.product_id),
    shallowEqual,
  );
  const [hidden, setHidden] = useState(inBag);
  useEffect(() => afterShown(1000, () => setHidden(inBag)), [inBag]);
  return useMemo(
    () => products.filter((product) => !hidden.includes(Number(product.shopify_product_id))),
    [products, hidden],
  );
}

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
