import { useEffect, useMemo } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { stringConstants } from '#/core/vocabulary';
import { LoadFailed, Shimmer } from '#/ui';
import { NewAndPopularShimmer } from '#/ui/molecules/ListingShimmers/NewAndPopularShimmer';
import { ProductList } from '#/ui/organisms/ProductList/ProductList';
import type { ProductId } from '../types';
import { LookStyles } from './LookStyles';
import { useSimilarProducts } from './useSimilarProducts';

type SimilarProductsProps = {
  productId: ProductId;
  /** The current product is unreleased, so the suggestions are for the wishlist. */
  isWTWProduct: boolean;
  /** The bottom of the product page, or the added-to-bag sheet. */
  source: 'PDP' | 'BagModal';
  /** The section is near the viewport, so its products should load. */
  isWanted: boolean;
  /** Called when an unreleased product is wishlisted. */
  onWishlist: () => void;
};

export function SimilarProducts({
  productId,
  isWTWProduct,
  source,
  isWanted,
  onWishlist,
}: SimilarProductsProps) {
  const { products, total, status, fetchSimilarProducts } = useSimilarProducts(productId, isWTWProduct);
  // The list for products that are still to launch holds this one too.
  const others = useMemo(
    () => products.filter(({ shopify_product_id }) => String(shopify_product_id) !== String(productId)),
    [products, productId],
  );
  const isFirstWanted = isWanted && !products.length;
  useEffect(() => {
    if (isFirstWanted) fetchSimilarProducts();
  }, [isFirstWanted, fetchSimilarProducts]);

  if (status === 'ended' && !products.length) return null;
  const failure =
    status === 'failed' ? (
      <LoadFailed message="Similar styles could not be loaded." onRetry={fetchSimilarProducts} />
    ) : undefined;
  if (!products.length) return failure ?? <PDPShimmersYouMayAlsoLike />;
  return (
    <ProductList
      data={others}
      showHeader
      headerTitle={isWTWProduct ? stringConstants.moreToWishlist : stringConstants.youMayAlsoLike}
      showProductCount={{ totalCount: total - (products.length - others.length) }}
      ListFooterComponent={failure}
      bounces
      onEndReached={fetchSimilarProducts}
      onEndReachedThreshold={0.7}
      onPressProduct={() => {
        if (source === 'BagModal') addFirebaseEvent(eventName.PDP_MODAL_PRODUCT_CLICK);
        addFirebaseEvent(eventName.PDP_SIMILAR_PRODUCT_CLICK);
      }}
      callback={onWishlist}
    />
  );
}

function PDPShimmersYouMayAlsoLike() {
  const styles = LookStyles(usePalette());
  return (
    <View accessibilityLabel="Loading similar styles" accessibilityState={{ busy: true }}>
      <Shimmer width={s(161)} height={vs(18)} style={styles.titleShimmer} />
      <NewAndPopularShimmer />
    </View>
  );
}
