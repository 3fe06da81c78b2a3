/*
 * Shows the reviews of a product or product type, either as a short preview inside the product
 * page or as a full scrolling list. Data, paging and likes come from useReviews; the only local
 * state is which photos are open. Loaded reviews are filtered and paired with their like state to
 * form rows, and both layouts share the same head, row renderer and photo viewer.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import type { ProductDetailRecord, ProductId } from '#/features/product/types';
import { ErrorScreen, errorScreenTypes, LoadFailed, Text } from '#/ui';
import { Feed } from '#/ui/organisms/Feed/Feed';
import { FeedRows } from '#/ui/organisms/Feed/FeedRows';
import { isShown, photosOf } from '../reviewText';
import type { ReviewImageItem, ReviewItem, ReviewKind } from '../types';
import { useReviews } from '../useReviews';
import { CategorySummary } from './CategorySummary';
import { ImageStrip } from './ImageStrip';
import { PhotoViewer } from './PhotoViewer';
import { ReviewRow } from './ReviewRow';
import { reviewsPageStyles } from './ReviewsStyles';

type ReviewsProps = {
  /** Renders a short preview for the product page instead of the full list. */
  inPDP?: boolean;
  inPDPReview: ReviewKind;
  productId: ProductId;
  productType: string;
  productDetails?: ProductDetailRecord;
};

/** Number of reviews shown on the product page. */
const firstReviews = 2;

/** Reviews and photos of a product or a product type. */
export function Reviews({
  inPDP = false,
  inPDPReview,
  productId,
  productType,
  productDetails,
}: ReviewsProps) {
  const palette = usePalette();
  const styles = reviewsPageStyles(palette);
  const route = {
    selectedReview: inPDPReview,
    selectedProductId: productId,
    selectedProductType: productType,
    productDetails,
  };
  const { record, fetchMore, handleLike } = useReviews(route);
  const { data, dataPaging, likedReviews, reviewLikes, images } = record;
  // The previous screen normally loads the first page; fetch it here if that failed.
  const isUnknown = !inPDP && dataPaging.page === 1;
  // A successful first page moves the page past 1 and turns isUnknown off. A failure leaves it at
  // 1 without a loop, as the effect reruns only when a dependency changes; the retry buttons take
  // over from there.
  useEffect(() => {
    if (isUnknown) fetchMore();
  }, [isUnknown, fetchMore]);

  // Undefined means closed. Only the photos and the start index are kept, while likes are read
  // from the live record, so the open viewer does not show outdated counts.
  const [viewer, setViewer] = useState<{ photos: ReviewImageItem[]; index: number }>();
  // Has no dependencies, so it stays the same function and memoized rows are not re-rendered
  // because of it.
  const openPhoto = useCallback((review: ReviewItem, index: number) => {
    addFirebaseEvent(eventName.pdp_review_image_open);
    setViewer({ photos: photosOf(review), index });
  }, []);

  // Filtering comes before slicing, so hidden reviews do not use up the preview: with one pending
  // and three approved reviews, the product page shows the first two approved ones. A like
  // rebuilds the array, but review, likes and isLiked are passed as separate props, so memoized
  // rows with unchanged values are skipped.
  const rows = useMemo(
    () =>
      data
        .filter(isShown)
        .slice(0, inPDP ? firstReviews : undefined)
        .map((review) => ({
          key: String(review.id),
          review,
          likes: reviewLikes[review.id],
          isLiked: !!likedReviews[review.id],
        })),
    [data, inPDP, reviewLikes, likedReviews],
  );
  // The key is taken out of the row because React wants it set directly rather than through a
  // spread.
  const renderRow = useCallback(
    ({ key, ...row }: (typeof rows)[number]) => (
      <ReviewRow key={key} {...row} onPressLike={handleLike} onPressPhoto={openPhoto} />
    ),
    [handleLike, openPhoto],
  );

  const head = (
    <>
      <ImageStrip record={record} route={route} />
      {inPDP && inPDPReview === 'category' && <CategorySummary {...record.summary} />}
      {!!images.length && (
        <Text variant="textMedium14" accessibilityRole="header">
          Customer Reviews
        </Text>
      )}
    </>
  );
  const photoViewer = viewer && (
    <PhotoViewer
      {...viewer}
      record={record}
      onPressLike={handleLike}
      // A category review may be about another product.
      productDetails={inPDPReview === 'style' ? productDetails : undefined}
      onClose={() => setViewer(undefined)}
    />
  );

  if (inPDP) {
    return (
      <View style={styles.embedded}>
        {head}
        {rows.map(renderRow)}
        {photoViewer}
      </View>
    );
  }
  // Replaces the page only when there is nothing to show. Once rows exist, a failed page keeps
  // them and adds a retry below.
  if (dataPaging.status === 'failed' && !rows.length) {
    return <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={fetchMore} />;
  }
  // The feed is keyed by review kind, so switching between kinds mounts a new one and its scroll
  // position starts over. The viewer sits outside the feed and does not scroll with it.
  return (
    <View style={styles.page}>
      <Feed key={inPDPReview} contentContainerStyle={styles.content}>
        {head}
        <FeedRows
          rows={rows}
          renderRow={renderRow}
          estimatedHeight={vs(120)}
          onEndReached={fetchMore}
          onEndReachedThreshold={0.7}
        />
        {dataPaging.status === 'loading' && (
          <ActivityIndicator
            accessibilityLabel="Loading more reviews"
            color={palette.primaryText}
            size={vs(15)}
          />
        )}
        {dataPaging.status === 'failed' && (
          <LoadFailed message="More reviews could not be loaded." onRetry={fetchMore} />
        )}
      </Feed>
      {photoViewer}
    </View>
  );
}
