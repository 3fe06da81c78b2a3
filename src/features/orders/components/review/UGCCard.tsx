import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { truncateToTwoLines } from '#/core/utils/text';
import { svgIconsName } from '#/core/vocabulary';
import { Image, Shimmer, SvgIcon, Text, Touchable } from '#/ui';
import type { UGCProduct } from '../../feedbackTypes';
import { StarRating } from './StarRating';
import { imageSize, UGCStyles } from './UGCStyles';

type UGCCardProps = {
  product: UGCProduct;
  /** Stars tapped on this card, shown until the review is accepted. */
  stars?: number;
  onOpen: (stars: number) => void;
};

/** A past purchase, with stars to tap or with the shopper's review. */
export function UGCCard({ product, stars, onOpen }: UGCCardProps) {
  const palette = usePalette();
  const styles = UGCStyles(palette);
  const { product_id, product_title: title, review_status, review_details: details } = product;
  const uri = useAppSelector((state) => state.cart.cartProductDetails[product_id]?.preview_image);
  const image = <Image uri={uri} {...imageSize} resizeMode="cover" isProduct />;

  if (review_status !== 'edit' || !details) {
    return (
      <Touchable
        holdsButtons
        accessibilityLabel={`Review ${title}`}
        style={styles.card}
        onPress={() => onOpen(0)}
      >
        {image}
        <View style={styles.body}>
          <Text variant="textRegular14">{title}</Text>
          <StarRating label={`Rate ${title}`} value={stars ?? details?.rating ?? 0} onChange={onOpen} />
        </View>
      </Touchable>
    );
  }
  return (
    <Touchable
      accessibilityLabel={`Edit your ${details.rating}-star review of ${title}`}
      style={styles.card}
      onPress={() => onOpen(details.rating)}
    >
      {image}
      <View style={[styles.body, styles.spaced]}>
        <View style={styles.row}>
          <View style={styles.rating}>
            <Text variant="textMedium12">{details.rating}</Text>
            <SvgIcon
              name={svgIconsName.RatedStar}
              width={s(10)}
              height={s(10)}
              primaryColor={palette.ratingStarBackground}
            />
          </View>
          <Text variant="textRegular14" numberOfLines={1} style={styles.fill}>
            {title}
          </Text>
          <SvgIcon
            name={svgIconsName.EditSvg}
            width={s(16)}
            height={s(16)}
            primaryColor={palette.primaryText}
          />
        </View>
        {!!details.review && <Text variant="textLight12">"{truncateToTwoLines(details.review)}"</Text>}
        <View style={styles.row}>
          {details.review_images.map((photo) => (
            <Image key={photo} uri={photo} width={s(18)} height={vs(26)} resizeMode="cover" />
          ))}
        </View>
      </View>
    </Touchable>
  );
}

export function UGCShimmers() {
  const styles = UGCStyles(usePalette());
  return (
    <View accessible accessibilityLabel="Loading your purchases">
      {[0, 1].map((row) => (
        <View key={row} style={styles.card}>
          <Shimmer {...imageSize} />
          <View style={[styles.body, styles.spaced]}>
            <Shimmer width={s(160)} height={vs(12)} />
            <Shimmer width={s(60)} height={vs(12)} />
            <Shimmer width={s(60)} height={vs(12)} />
            <View style={styles.row}>
              {[1, 2, 3, 4, 5].map((star) => (
                <Shimmer key={star} width={s(16)} height={s(16)} />
              ))}
            </View>
          </View>
        </View>
      ))}
    </View>
  );
}
