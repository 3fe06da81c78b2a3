/*
 * Shows the first few review photos as tiles, with a last tile that counts the rest.
 * prepareImageData turns the stored record into tiles, and a press on any of them opens the same
 * screen of all photos for the route's product. Shimmers stand in while the first photos load, and
 * a product without photos gets no section.
 */
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { isInFront, push } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { withQuality } from '#/core/utils/pictures';
import { navigationRoutes } from '#/core/vocabulary';
import { Image, Shimmer, Text, Touchable } from '#/ui';
import type { ReviewsRecord } from '../reviewsSlice';
import type { ReviewsRoute } from '../types';
import { reviewsPageStyles } from './ReviewsStyles';

/** Photos in the strip; one more tile counts the others. */
const maxVisibleImages = 5;
/**
 * Spread into Image and Shimmer as props and used as a style on the tile, so all three keep the
 * same size.
 */
const tile = { height: vs(60), width: s(50) };

type StripTile = { image?: string; isOverlay?: boolean; count?: number };

/**
 * The total comes from the record and can exceed the photos held. With 9 in total, five photo
 * tiles are followed by an overlay that counts 4; with exactly 5 there is no overlay.
 */
export function prepareImageData({
  images,
  imagesTotalCount,
}: Pick<ReviewsRecord, 'images' | 'imagesTotalCount'>): StripTile[] {
  const tiles: StripTile[] = images.slice(0, maxVisibleImages).map(({ image }) => ({ image }));
  if (imagesTotalCount <= maxVisibleImages) return tiles;
  const count = imagesTotalCount - maxVisibleImages;
  // The overlay uses the sixth photo as its background. If that one isn't held yet, image is
  // undefined and the tile shows the count alone.
  return [...tiles, { isOverlay: true, count, image: images[maxVisibleImages]?.image }];
}

type ImageStripProps = { record: ReviewsRecord; route: ReviewsRoute };

/** Preview of the review photos, with a link to all of them. */
export function ImageStrip({ record, route }: ImageStripProps) {
  const styles = reviewsPageStyles(usePalette());
  const { selectedReview, selectedProductId, selectedProductType } = route;
  // Only a first load shows shimmers; photos already held stay visible while more are loading.
  if (record.imagesPaging.status === 'loading' && !record.images.length) return <ImagesShimmers />;
  const tiles = prepareImageData(record);
  if (!tiles.length) return null;

  const open = ({ isOverlay }: StripTile) => {
    // Ignores a press made while the photos screen is already in front, since push would stack a
    // second copy of it.
    if (isInFront(navigationRoutes.reviewImages, {})) return;
    // Only the counting tile logs this event, although a photo tile opens the same screen.
    if (isOverlay) addFirebaseEvent(eventName.pdp_review_image_open);
    // Another product's photos can be open below this page.
    push(navigationRoutes.reviewImages, { selectedReview, selectedProductId, selectedProductType });
  };
  return (
    <View style={styles.strip}>
      <Text variant="textMedium14" accessibilityRole="header">
        Customer Images
      </Text>
      <View style={styles.photos}>
        {tiles.map((each, index) => (
          <Touchable
            key={each.isOverlay ? 'more' : each.image}
            accessibilityLabel={
              each.isOverlay ? `${each.count} more customer images` : `Customer image ${index + 1}`
            }
            onPress={() => open(each)}
            style={[tile, styles.tile]}
          >
            {!!each.image && <Image uri={withQuality(each.image, 50)} {...tile} resizeMode="cover" />}
            {each.isOverlay && (
              <View style={styles.more}>
                <Text variant="textBold14" style={styles.moreText}>
                  +{each.count}
                </Text>
              </View>
            )}
          </Touchable>
        ))}
      </View>
    </View>
  );
}

/**
 * Has the same outline as the loaded strip, with six boxes for five photos and the counting tile,
 * so the page moves little when the photos arrive.
 */
function ImagesShimmers() {
  const styles = reviewsPageStyles(usePalette());
  const title = <Shimmer height={vs(12)} width={s(120)} />;
  return (
    <View style={styles.strip} accessibilityLabel="Loading the photos" accessibilityState={{ busy: true }}>
      {title}
      <View style={styles.photos}>
        {[1, 2, 3, 4, 5, 6].map((each) => (
          <Shimmer key={each} {...tile} />
        ))}
      </View>
      {title}
    </View>
  );
}
