/*
 * Shows a card's product image with its offer timer, tags and stock cover. The parent decides
 * whether the product is before launch or blocked, and the offer hook supplies the countdown. From
 * the two it is settled whether the timer counts towards a drop or towards the end of an offer.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { ImageCard, Text } from '#/ui';
import { useProductOffer } from '#/ui/molecules/ProductCard/useProductOffer';
import type { CartLine } from '../types';
import { CartCardStyles, cardImage } from './CartCardStyles';

type CartCardImageProps = {
  productId: number;
  product: Pick<CartLine, 'title' | 'preview_image' | 'isQuickComProduct'>;
  isBeforeLaunch: boolean;
  /** Covers the image with "OUT OF STOCK". */
  isBlocked: boolean;
  /**
   * Left out for a free gift, whose image then opens nothing.
   */
  onPress?: () => void;
};

export function CartCardImage({
  productId,
  product,
  isBeforeLaunch,
  isBlocked,
  onPress,
}: CartCardImageProps) {
  const styles = CartCardStyles(usePalette());
  const offer = useProductOffer(productId, { displayTimer: true, showDropsIn: isBeforeLaunch });
  // A running countdown without an end date shows no timer, as there is nothing to count towards.
  const showTimer = offer.isCountdownOn && !!offer.endDate;
  // "Drops in" and "ends" exclude each other, and a sale product gets "ends" even before launch.
  // Tags appear only next to an "ends" timer.
  const showDropsIn = isBeforeLaunch && !offer.isSaleProduct;
  return (
    <View style={cardImage}>
      <ImageCard
        {...cardImage}
        isInViewport
        isProduct
        url={product.preview_image}
        accessibilityLabel={product.title}
        onPress={onPress}
        showQCLogo={product.isQuickComProduct}
        showTimer={showTimer}
        timerEndDate={offer.endDate}
        tags={showTimer && !showDropsIn ? offer.tags : []}
        showDropsIn={showDropsIn}
        showEnds={!showDropsIn}
        showDay={offer.day}
        timerProps={{ timerVariant: 'textBold8', showOnlyHrs: true }}
      />
      {isBlocked && (
        <View style={styles.overlay}>
          <Text variant="textBold10" style={styles.white}>
            OUT OF STOCK
          </Text>
        </View>
      )}
    </View>
  );
}
