/*
 * Lays a capsule's products in a horizontal strip over the bottom of its page. A tile works out
 * its own offer for the price and hands its press to the rail, which records it, opens the product
 * and posts a click for the capsule. The header button and the tile after the last product share
 * one callback, so both lead to the same listing.
 */
import { ScrollView, View } from 'react-native';
import { addFirebaseEvent, eventName, recordLog } from '#/core/analytics';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import type { ProductSummary } from '#/features/listing/types';
import { ImageCard, ProductPriceWrapper, SvgIcon, Text, TextButton, Touchable } from '#/ui';
import { fullScreenStyle } from '#/ui/molecules/Pager/pointerPaging';
import { useProductOffer } from '#/ui/molecules/ProductCard/useProductOffer';
import { logTag, openProduct, postClick, productsOf } from '../capsuleActions';
import type { CapsuleRecord } from '../types';
import { ProductDimensions, ReelsStyles, railInterval } from './ReelsStyles';

/**
 * A component of its own because it calls hooks: the number of products differs between capsules,
 * and a hook can't run inside the rail's map.
 */
function ProductTile({ product, onPress }: { product: ProductSummary; onPress: () => void }) {
  const styles = ReelsStyles(usePalette());
  // Only the sale and launch flags are used, and both go straight to the price.
  const offer = useProductOffer(product.shopify_product_id, { displayTimer: false, showDropsIn: false });
  return (
    <Touchable onPress={onPress} style={[styles.tile, styles.productTile]}>
      <ImageCard url={product.preview_image} {...ProductDimensions} isInViewport isProduct />
      <View style={styles.productText}>
        <Text variant="textLight12" numberOfLines={2} style={styles.white}>
          {product.title}
        </Text>
        <ProductPriceWrapper
          productId={product.shopify_product_id}
          productPrice={product.mrp}
          discountedPrice={product.selling_price}
          isSaleLive={offer.isSaleLive}
          setWTWTimer={offer.isLaunchOn}
          productPriceVariant="textLight12"
          productDiscountVariant="textLight12"
          showWhiteTheme
        />
      </View>
    </Touchable>
  );
}

/** The products of a page, along its bottom. */
export function ProductsRail({ capsule, onViewAll }: { capsule: CapsuleRecord; onViewAll: () => void }) {
  const palette = usePalette();
  const styles = ReelsStyles(palette);
  // With an empty list the header and its button stay, the closing tile is left out, and the strip
  // keeps the minimum height of its style.
  const products = productsOf(capsule);

  // The analytics event carries the product, while the posted click counts for the capsule. The
  // post isn't awaited, so opening the product doesn't wait for the network.
  function handleProductClick(product: ProductSummary) {
    addFirebaseEvent(eventName.quelto_it_reel_card_click, product);
    recordLog(logTag, 'on Press products');
    openProduct(product);
    postClick(capsule, 'product_clicks');
  }

  // A product tile plus the gap is exactly one railInterval wide, so every snap brings a tile to
  // the inset where the first one started; the third tile rests after two intervals.
  // disableIntervalMomentum makes a hard fling stop at the next tile instead of running on.
  return (
    <View style={styles.rail}>
      <View style={styles.railHeader}>
        <Text variant="h5" style={styles.white}>
          {stringConstants.shopTheStyle}
        </Text>
        <TextButton
          title={stringConstants.viewAll}
          titleVariant="h4"
          onPress={onViewAll}
          style={styles.viewAll}
        />
      </View>
      <ScrollView
        horizontal
        snapToInterval={railInterval}
        decelerationRate="fast"
        disableIntervalMomentum
        showsHorizontalScrollIndicator={false}
        style={fullScreenStyle}
        contentContainerStyle={styles.tiles}
      >
        {products.map((product) => (
          <ProductTile
            key={product.shopify_product_id}
            product={product}
            onPress={() => handleProductClick(product)}
          />
        ))}
        {products.length > 0 && (
          <Touchable
            accessibilityLabel="Shop the whole look"
            onPress={onViewAll}
            style={[styles.tile, styles.lastTile]}
          >
            <SvgIcon
              name={svgIconsName.ChevronRightSvg}
              height={vs(24)}
              width={s(24)}
              primaryColor={palette.white}
            />
          </Touchable>
        )}
      </ScrollView>
    </View>
  );
}
