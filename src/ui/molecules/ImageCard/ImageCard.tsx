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
  /** The picture is drawn, and loaded, only while this holds. */
  isInViewport?: boolean;
  /** Without it there is no picture. */
  height?: number;
  width?: number;
  resizeMode?: ResizeMode;
  /** The picture's; `containerStyle` is the tile's. */
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  showLoader?: boolean;
  highPriority?: boolean;
  onPress?: () => void;
  /** Marks a product that can come by quick delivery. */
  showQCLogo?: boolean;
  /** Where a tap leads, or what the picture says. */
  accessibilityLabel?: string;
  /** For rows that are used again: names the record. */
  recyclingKey?: string;
};

/** A picture as a tile, with a countdown or tags where there is something special about it. */
export function ImageCard({
  url,
  isInViewport = false,
  height,
  width = screenWidth,
  resizeMode = 'cover',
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
