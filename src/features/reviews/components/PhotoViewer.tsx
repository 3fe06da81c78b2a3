/*
 * Shows review photos one per slide in a full-screen modal, each with its review and product drawn
 * over it. The caller decides which photos are open and removes the viewer when onClose fires; no
 * open or closed state is kept here. Like state is read from the record by review id on each
 * render, so a like made here shows up as soon as the record changes, and photos of one review
 * share it.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import { push } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { navigationRoutes, screenHeight, svgIconsName } from '#/core/vocabulary';
import type { ProductDetailRecord } from '#/features/product/types';
import { HeroCarousel, IconButton } from '#/ui';
import { ModalWindow } from '#/ui/atoms/ModalWindow/ModalWindow';
import type { ReviewsRecord } from '../reviewsSlice';
import { nameOf, productOf } from '../reviewText';
import type { ReviewImageItem } from '../types';
import { ReviewOverlay } from './ReviewOverlay';
import { reviewsPageStyles } from './ReviewsStyles';

const ReviewImageHeight = screenHeight;

type PhotoViewerProps = {
  photos: readonly ReviewImageItem[];
  /** Index of the photo shown first. */
  index: number;
  /**
   * Only the two like maps are read. The photos come from the photos prop, so the list on screen
   * stays the same when the record gains more.
   */
  record: ReviewsRecord;
  onPressLike: (reviewId: number) => void;
  /** Fallback for photos whose review has no product details. */
  productDetails?: ProductDetailRecord;
  fetchImages?: () => void;
  onClose: () => void;
};

/** Full-screen viewer for review photos. */
export function PhotoViewer({
  photos,
  index,
  record: { likedReviews, reviewLikes },
  onPressLike,
  productDetails,
  fetchImages,
  onClose,
}: PhotoViewerProps) {
  const palette = usePalette();
  const styles = reviewsPageStyles(palette);
  // The carousel takes bare image URLs. Memoizing keeps the same array when a like re-renders the
  // viewer, and the order matches photos, so a slide's position also finds its review.
  const slides = useMemo(() => photos.map(({ image }) => image), [photos]);

  const renderOverlay = (at: number) => {
    const photo = photos[at];
    const { productId, title, image, price } = productOf(photo, productDetails);
    return (
      <ReviewOverlay
        key={photo.review_id}
        rating={photo.rating}
        reviewerName={nameOf(photo)}
        review={photo.review}
        productImage={image}
        productTitle={title}
        productPrice={price}
        onProductPress={() => {
          // Closes first, so the modal does not stay open over the product page. Without a product
          // id the press only closes.
          onClose();
          if (productId) push(navigationRoutes.PDP, { productId });
        }}
        isLiked={!!likedReviews[photo.review_id]}
        likesCount={reviewLikes[photo.review_id]}
        onLikePress={() => onPressLike(photo.review_id)}
      />
    );
  };
  return (
    <ModalWindow transparent animationType="fade" onClose={onClose}>
      <View style={styles.viewer}>
        <HeroCarousel
          carouselData={slides}
          height={ReviewImageHeight}
          initialIndex={index}
          fromReviews
          hideProgressBar
          isInViewport
          fetchImages={fetchImages}
          renderOverlay={renderOverlay}
        />
        <IconButton
          accessibilityLabel="Close the photos"
          svgIconProps={{
            name: svgIconsName.DoubleBorderCloseSvg,
            height: vs(26),
            width: s(26),
            primaryColor: palette.white,
          }}
          containerStyle={styles.close}
          onPress={onClose}
        />
      </View>
    </ModalWindow>
  );
}
