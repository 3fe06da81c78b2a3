/*
 * Draws the preview image that the cart's product details hold for an ordered product, or a bag
 * icon in its place.
 */
import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { ImageCard, type ImageCardProps, SvgIcon } from '#/ui';
import { OrderStyles } from './OrderStyles';

type Props = Pick<ImageCardProps, 'showQCLogo' | 'accessibilityLabel'> & {
  productId?: number | string | null;
  width: number;
  height: number;
};

/** An ordered product's image, or a placeholder while it has none. */
export function OrderPicture({ productId, ...card }: Props) {
  const palette = usePalette();
  const styles = OrderStyles(palette);
  // An unknown product gives undefined instead of throwing. The selector stays subscribed, so the
  // image replaces the icon once the details arrive.
  const url = useAppSelector((state) => state.cart.cartProductDetails[productId ?? '']?.preview_image);
  if (url) return <ImageCard url={url} isInViewport isProduct containerStyle={styles.picture} {...card} />;
  // The box takes the width and height meant for the image, so the layout around it keeps its size
  // when the two swap.
  return (
    <View style={[styles.picture, styles.centred, { width: card.width, height: card.height }]}>
      <SvgIcon name={svgIconsName.BagSvg} width={s(28)} height={s(28)} primaryColor={palette.grey} />
    </View>
  );
}
