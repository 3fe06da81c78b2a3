import { memo, useMemo } from 'react';
import { View } from 'react-native';
import { isScreenFocused } from '#/core/navigation';
import { vs } from '#/core/theme';
import { HeroCarousel } from '#/ui';
import { getCarouselData } from '../media';
import type { ProductDetailRecord, ProductId } from '../types';
import { mediaHeight } from './PDPShimmers';

type ProductMediaRowProps = {
  productDetails: ProductDetailRecord;
  productId: ProductId;
  onOpenShopTheLook?: () => void;
};

const socialProof = { type: 'flip' };

/** Image and video carousel. Memoised so that choosing a size does not re-render the heaviest row. */
export const ProductMediaRow = memo(function ProductMediaRow({
  productDetails,
  productId,
  onOpenShopTheLook,
}: ProductMediaRowProps) {
  const isFocused = isScreenFocused();
  const media = useMemo(() => getCarouselData(productDetails), [productDetails]);
  // Reserve space for the overlaid buttons even without media.
  if (!media.pdpCarouselData.length) return <View style={{ height: vs(150) }} />;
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
