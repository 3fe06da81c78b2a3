import { type StyleProp, View, type ViewStyle } from 'react-native';
import { usePalette } from '#/core/store';
import { ms } from '#/core/theme';
import { withQuality } from '#/core/utils/pictures';
import { screenWidth, svgIconsName } from '#/core/vocabulary';
import { SvgIcon } from '#/icons';
import { Image, type ResizeMode } from '#/ui/atoms/Image/Image';
import { Touchable } from '#/ui/atoms/Touchable/Touchable';
import { ImageCardStyles } from './ImageCardStyles';
import { Pill, type PillProps } from './Pill';

export type ImageCardProps = PillProps & {
  url?: string;
  /** The image is loaded and rendered only while true. */
  isInViewport?: boolean;
  /** The image is not rendered without a height. */
  height?: number;
  width?: number;
  resizeMode?: ResizeMode;
  /** Keeps the upper part of a product photo visible where the tile cuts it. */
  isProduct?: boolean;
  /** Image style; `containerStyle` styles the tile. */
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  showLoader?: boolean;
  highPriority?: boolean;
  onPress?: () => void;
  /** Shows the quick delivery logo. */
  showQCLogo?: boolean;
  /** Describes the tap target, or the image if the tile is not pressable. */
  accessibilityLabel?: string;
  /** Identifies the item in recycled rows. */
  recyclingKey?: string;
};

/** Image tile with an optional countdown or tags. */
export function ImageCard({
  url,
  isInViewport = false,
  height,
  width = screenWidth,
  resizeMode = 'cover',
  isProduct,
  style,
  containerStyle,
  showLoader,
  highPriority,
  onPress,
  showQCLogo = false,
  accessibilityLabel,
  recyclingKey,
  ...pill
}: ImageCardProps) {
  const palette = usePalette();
  const styles = ImageCardStyles(palette);
  const container = [styles.tile, { width, height }, containerStyle];
  const content = (
    <>
      <Pill isInViewport={isInViewport} {...pill} />
      {isInViewport && !!height && !!width && (
        <Image
          uri={url && withQuality(url, 50)}
          height={height}
          width={width}
          resizeMode={resizeMode}
          isProduct={isProduct}
          style={style}
          showLoader={showLoader}
          highPriority={highPriority}
          accessibilityLabel={onPress ? undefined : accessibilityLabel}
          recyclingKey={recyclingKey}
        />
      )}
      {showQCLogo && (
        <View style={styles.quickDelivery}>
          <SvgIcon
            name={svgIconsName.QCLogo}
            primaryColor={palette.tertiaryColor}
            height={ms(16)}
            width={ms(16)}
          />
        </View>
      )}
    </>
  );
  if (!onPress) return <View style={container}>{content}</View>;
  return (
    <Touchable accessibilityLabel={accessibilityLabel} onPress={onPress} style={container}>
      {content}
    </Touchable>
  );
}
