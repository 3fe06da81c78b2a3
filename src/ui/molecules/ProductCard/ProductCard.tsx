import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { usePalette } from '#/core/store';
import type { TextVariant } from '#/core/theme';
import { useQuickService } from '#/features/delivery/useQuickService';
import { DateType } from '#/features/home/types';
import { Text } from '#/ui/atoms/Text/Text';
import { Touchable } from '#/ui/atoms/Touchable/Touchable';
import { ImageCard, type ImageCardProps } from '../ImageCard/ImageCard';
import { ImageCardCarousel } from '../ImageCard/ImageCardCarousel';
import { CardIcon } from './CardIcon';
import { ColourSwatches } from './ColourSwatches';
import { ProductCardStyles } from './ProductCardStyles';
import { ProductPriceWrapper } from './ProductPriceWrapper';
import { QuickDeliveryTag } from './QuickDeliveryTag';
import { useProductOffer } from './useProductOffer';

export type ProductCardProps = {
  productId: number | string;
  productTitle?: string;
  /** List price. */
  productPrice?: number | null;
  /** Selling price. */
  discountedPrice?: number | null;
  /** Number of shoppers who wishlisted the product; shown for upcoming drops. */
  wishlistCount?: number;
  /** Image props; the image's size also sets the card's size. */
  bannerCardProps: ImageCardProps & { images_url?: string[] };
  /** Shows title, price and colours under the image. */
  showDetails?: boolean;
  /** Shows only the price when `showDetails` is false. */
  showPrice?: boolean;
  showColors?: boolean;
  colorsList?: string[];
  showWishlistIcon?: boolean;
  showAddToCartIcon?: boolean;
  showCheckbox?: boolean;
  isSelected?: boolean;
  productTitleVariant?: TextVariant;
  productTitleLines?: number;
  productPriceVariant?: TextVariant;
  /** Called first on every press of the corner icon. */
  onPressIcon?: () => void;
  /** Called when a product of an upcoming drop is added to or removed from the wishlist. */
  callback?: (isListed: boolean) => void;
  /** Counts down to the end of the product's drop. */
  displayTimer?: boolean;
  /** Counts down to the drop's start instead, or shows its day. */
  showDropsIn?: boolean;
  /** Logs wishlist adds as drop events. */
  wtwEvents?: boolean;
  showLock?: boolean;
  /** Shows the usual price and no countdown, for purchases that sales and drops do not apply to. */
  ignoreOffers?: boolean;
  /** Pages through all product images. */
  showCarousel?: boolean;
  isQuickComProduct?: boolean;
  badgeLabel?: string;
  containerStyle?: StyleProp<ViewStyle>;
  detailsStyle?: StyleProp<ViewStyle>;
};

/** Product tile: image with countdown, tags and corner icon, above title, price and colours. */
export function ProductCard(props: ProductCardProps) {
  const {
    productId,
    productTitle,
    productPriceVariant = 'textLight12',
    bannerCardProps,
    showDetails = true,
    showPrice = false,
    showColors = true,
    colorsList = [],
    displayTimer = false,
    showDropsIn = false,
    showLock = false,
    ignoreOffers = false,
    showCarousel = false,
    isQuickComProduct = false,
    badgeLabel,
  } = props;
  const styles = ProductCardStyles(usePalette());
  const { isQcAvailable } = useQuickService();
  const offer = useProductOffer(productId, { displayTimer, showDropsIn });

  const isCountdownOn = offer.isCountdownOn && !ignoreOffers;
  const hasCountdown = isCountdownOn && !!offer.endDate;
  const tags: ReactNode[] = hasCountdown ? [...offer.tags] : [];
  if (isQuickComProduct) tags.push(<QuickDeliveryTag key="quick delivery" isOpen={isQcAvailable} />);
  const image = {
    accessibilityLabel: productTitle,
    ...bannerCardProps,
    showDropsIn,
    showTimer: isCountdownOn,
    timerEndDate: offer.endDate,
    tags,
    showDay: offer.day,
    showTagsOnly: isQuickComProduct && !isCountdownOn,
  };
  const { height, width, onPress } = bannerCardProps;

  const price = (
    <ProductPriceWrapper
      productId={productId}
      productPrice={props.productPrice}
      discountedPrice={props.discountedPrice}
      setWTWTimer={offer.isLaunchOn}
      isSaleLive={offer.isSaleLive}
      ignoreOffers={ignoreOffers}
      productPriceVariant={productPriceVariant}
      productDiscountVariant={productPriceVariant}
    />
  );

  return (
    <View style={[{ width }, props.containerStyle]}>
      <View style={{ height, width }}>
        {showCarousel || showLock ? (
          <ImageCardCarousel {...image} showLock={showLock} showCarousel={showCarousel} />
        ) : (
          <ImageCard
            {...image}
            isProduct
            timerProps={{ dateType: DateType.END_DATE, showOnlyHrs: offer.isSaleProduct }}
          />
        )}
        {!!badgeLabel && (
          <Text variant="textRegular8" style={styles.badge}>
            {badgeLabel}
          </Text>
        )}
        <CardIcon {...props} isLaunchingSoon={offer.isLaunchingSoon} />
      </View>
      {showDetails && (
        // Skipped by screen readers and the keyboard because it duplicates the image's button.
        <Touchable
          accessible={false}
          accessibilityRole="none"
          tabIndex={-1}
          disabled={!onPress || (showLock && !showCarousel)}
          onPress={onPress}
          style={[styles.details, props.detailsStyle]}
        >
          {!!productTitle && (
            <Text
              variant={props.productTitleVariant ?? 'textRegular12'}
              numberOfLines={props.productTitleLines ?? 1}
            >
              {productTitle}
            </Text>
          )}
          {price}
          {showColors && <ColourSwatches names={colorsList} />}
        </Touchable>
      )}
      {!showDetails && showPrice && <View style={props.detailsStyle}>{price}</View>}
    </View>
  );
}
