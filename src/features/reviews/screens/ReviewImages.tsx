/*
 * Shows the review photos of a product or product type in rows of two, with a viewer on top for
 * the photo that was pressed. The first page is requested when the screen opens without one, and
 * later pages when the feed nears its end or the viewer asks for them. The flat list from the
 * store is cut into rows for display, while the viewer receives it uncut. A failed first page
 * replaces the whole screen; a later failure adds a retry notice below the photos.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { usePalette } from '#/core/store';
import { withQuality } from '#/core/utils/pictures';
import { ErrorScreen, errorScreenTypes, Image, LoadFailed, Touchable } from '#/indexes/browsingComponents';
import { getRouteParams, s, screenWidth, stringConstants, vs } from '#/indexes/utils';
import { useTitle } from '#/ui/hooks/useTitle';
import { Feed } from '#/ui/organisms/Feed/Feed';
import { FeedRows } from '#/ui/organisms/Feed/FeedRows';
import { PhotoViewer } from '../components/PhotoViewer';
import { nameOf } from '../reviewText';
import type { ReviewImageItem } from '../types';
import { noRoute, useReviews } from '../useReviews';
import { reviewImagesPageStyles } from './ReviewImagesStyles';

const { styleReviewImages, categoryReviewsImages } = stringConstants;
/**
 * Slightly less than half the screen, which leaves room for the side margins. If s left its
 * numbers unscaled, a screen 360 wide would give 177 per photo, 179 with margins and 358 for the
 * pair.
 */
const photo = { height: vs(300), width: screenWidth / 2 - s(3) };

/**
 * The index is the photo's place in the whole list, because the viewer opens by it. Five photos
 * give three rows with the indexes 0 and 1, 2 and 3, and 4 alone; the first photo of a row
 * supplies its key.
 */
type Row = { key: string; photos: { item: ReviewImageItem; index: number }[] };

/** Two photos side by side. */
const rowsOf = (images: readonly ReviewImageItem[]): Row[] =>
  Array.from({ length: Math.ceil(images.length / 2) }, (_, row) => ({
    key: images[2 * row].image,
    photos: images.slice(2 * row, 2 * row + 2).map((item, side) => ({ item, index: 2 * row + side })),
  }));

/** All photos that came with the reviews of a product, or of its type. */
export function ReviewImages() {
  const palette = usePalette();
  const styles = reviewImagesPageStyles(palette);
  const { params = noRoute } = getRouteParams<'ReviewImages'>();
  useTitle(params.selectedReview === 'style' ? styleReviewImages : categoryReviewsImages);
  const { record, fetchMoreImages, handleLike } = useReviews(params);
  const { images, imagesPaging } = record;
  // Goes by the page number and not by the length of the list. The same flag decides whether to
  // request on opening and which failure view is shown.
  const isEmpty = imagesPaging.page === 1;
  // Runs again when the product or type changes, or when the flag turns true once more. If a page
  // is already in the store, opening the screen requests nothing.
  useEffect(() => {
    if (isEmpty) fetchMoreImages();
  }, [isEmpty, fetchMoreImages]);

  // Undefined means that the viewer is closed. The check must compare with undefined, since 0 is
  // the index of the first photo.
  const [opened, setOpened] = useState<number>();
  // A like changes the record but not its images array, so the rows are not rebuilt for it.
  const rows = useMemo(() => rowsOf(images), [images]);
  const renderRow = useCallback(
    ({ photos }: Row) => (
      <View style={styles.row}>
        {photos.map(({ item, index }) => (
          <Touchable
            key={item.image}
            accessibilityLabel={`Photo ${index + 1} by ${nameOf(item)}`}
            onPress={() => {
              addFirebaseEvent(eventName.pdp_review_image_open);
              setOpened(index);
            }}
            style={styles.photo}
          >
            <Image uri={withQuality(item.image, 50)} {...photo} resizeMode="cover" />
          </Touchable>
        ))}
      </View>
    ),
    [styles],
  );

  if (imagesPaging.status === 'failed' && isEmpty) {
    return <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={fetchMoreImages} />;
  }
  return (
    <View style={styles.page}>
      <Feed>
        <FeedRows
          rows={rows}
          renderRow={renderRow}
          estimatedHeight={photo.height}
          onEndReached={fetchMoreImages}
          onEndReachedThreshold={1}
        />
        {imagesPaging.status === 'loading' && (
          <ActivityIndicator
            accessibilityLabel="Loading more photos"
            color={palette.primaryText}
            size={vs(20)}
            style={styles.loader}
          />
        )}
        {imagesPaging.status === 'failed' && (
          <LoadFailed message="More photos could not be loaded." onRetry={fetchMoreImages} />
        )}
      </Feed>
      {opened !== undefined && (
        <PhotoViewer
          photos={images}
          index={opened}
          record={record}
          onPressLike={handleLike}
          fetchImages={fetchMoreImages}
          onClose={() => setOpened(undefined)}
        />
      )}
    </View>
  );
}
