import { useEachMinute } from '#/core/hooks/useEachMinute';
import { useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { displayWTWTimer } from '#/core/utils/prices';
import { useSale } from '#/features/sale/useSale';
import { Shimmer } from '#/ui';
import { ProductPriceWrapper } from '#/ui/molecules/ProductCard/ProductPriceWrapper';
import { PDPStyles } from '../screens/PDPStyles';
import type { ProductDetailRecord } from '../types';
import { useAwaitsOffer } from '../useAwaitsOffer';

/** Current price, including any sale or drop discount. */
export function ProductPrice({ productDetails }: { productDetails: ProductDetailRecord }) {
  const styles = PDPStyles(usePalette());
  const productId = productDetails.shopify_product_id;
  const { isSaleLive } = useSale();
  const active = useAppSelector((state) => state.wtw.launchingSoonSkus1);
  const offer = useAppSelector((state) => state.wtw.launchingSoonOfferDetails);
  const hasLaunchPrice = useEachMinute(() => displayWTWTimer(active, offer, productId));
  const awaitsOffer = useAwaitsOffer(productId);
  const hasOfferFailed = useAppSelector((state) => state.wtw.hasLaunchingSoonOfferFailed);
  if (awaitsOffer) return hasOfferFailed ? null : <Shimmer width={s(60)} height={vs(16)} />;
  return (
    <ProductPriceWrapper
      productPrice={productDetails.mrp}
      discountedPrice={productDetails.selling_price}
      productId={productId}
      setWTWTimer={hasLaunchPrice}
      isSaleLive={isSaleLive}
      productPriceVariant="textRegular14"
      productDiscountVariant="textRegular14"
      containerStyle={styles.price}
    />
  );
}
