import { memo, useMemo } from 'react';
import { isScreenFocused } from '#/core/navigation';
import { HeroCarousel } from '#/ui';
import { getCarouselData } from '../media';
import { type ProductDetailRecord, type ProductId } from '../types';
import { mediaHeight } from './PDPShimmers';

type ProductMediaRowProps = {
  productDetails: ProductDetailRecord;
  productId: ProductId;
  onOpenShopTheLook?: () => void;
};

const socialProof = { type: 'flip' };

/** The product in pictures and films. Kept as drawn while the shopper chooses a size: it is the heaviest row. */
export const ProductMediaRow = memo(function ProductMediaRow({
  productDetails,
  productId,
  onOpenShopTheLook,
}: ProductMediaRowProps) {
  const isFocused = isScreenFocused();
  const media = useMemo(() => getCarouselData(productDetails), [productDetails]);
  if (!media.pdpCarouselData.length) return null;
  return (
    <HeroCarousel
      key={productId}
      carouselData={media.pdpCarouselData}
      productSpotlightData={media.productSpotlightData}
      productSpotlightIndex={media.productSpotlightNewIndex}
      allowVideoControls
      height={mediaHeight}
      socialBannerProps={socialProof}
      productId={productId}
      fromPDP
      isInViewport={isFocused}
      needOverlay
      onOpenShopTheLook={onOpenShopTheLook}
    />
  );
});
