import { useState } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { withQuality } from '#/core/utils/pictures';
import { screenWidth, svgIconsName } from '#/core/vocabulary';
import { SvgIcon } from '#/icons';
import { Image, type ImageProps } from '#/ui/atoms/Image/Image';
import { Touchable } from '#/ui/atoms/Touchable/Touchable';
import { Pager } from '../Pager/Pager';
import type { ImageCardProps } from './ImageCard';
import { ImageCardStyles } from './ImageCardStyles';
import { Pill } from './Pill';

export type ImageCardCarouselProps = Omit<
  ImageCardProps,
  'timerProps' | 'highPriority' | 'showQCLogo' | 'isProduct'
> & {
  images_url?: readonly string[];
  /** Pages through `images_url` instead of showing `url`. */
  showCarousel?: boolean;
  /** Shows a lock overlay for a product that cannot be bought now. */
  showLock?: boolean;
};

type ImagePagerProps = {
  urls: readonly string[];
  imageProps: ImageProps & { width: number; height: number };
  label?: string;
  onPress?: () => void;
};

/** Includes the index because URLs can repeat. */
const keyOf = (url: string, index: number) => `${index} ${url}`;

function ImagePager({ urls, imageProps, label = 'Product', onPress }: ImagePagerProps) {
  const styles = ImageCardStyles(usePalette());
  const [current, setCurrent] = useState(0);
  return (
    <>
      <Pager
        pages={urls}
        keyOf={keyOf}
        width={imageProps.width}
        height={imageProps.height}
        index={current}
        onIndexChange={setCurrent}
        renderPage={(url, index) => (
          <Touchable
            accessibilityLabel={`${label}, image ${index + 1} of ${urls.length}`}
            activeOpacity={1}
            onPress={onPress}
          >
            <Image {...imageProps} uri={withQuality(url, 50)} />
          </Touchable>
        )}
      />
      <View pointerEvents="none" style={styles.dots}>
        {urls.map((url, index) => {
          const key = keyOf(url, index);
          return <View key={key} style={[styles.dot, index === current && styles.currentDot]} />;
        })}
      </View>
    </>
  );
}

/** Product image tile with an optional lock overlay or image pager. */
export function ImageCardCarousel({
  url,
  images_url,
  isInViewport = false,
  height,
  width = screenWidth,
  resizeMode = 'cover',
  style,
  containerStyle,
  showLoader,
  onPress,
  showCarousel = false,
  showLock = false,
  accessibilityLabel,
  recyclingKey,
  ...pill
}: ImageCardCarouselProps) {
  const palette = usePalette();
  const styles = ImageCardStyles(palette);
  const hasImage = isInViewport && !!height && !!width;
  const imageProps = { height: height ?? 0, width, resizeMode, style, showLoader, isProduct: true };
  return (
    <View style={[styles.tile, { width, height }, containerStyle]}>
      <Pill isInViewport={isInViewport} {...pill} />
      {hasImage &&
        (showCarousel && images_url ? (
          <ImagePager
            key={recyclingKey}
            urls={images_url}
            imageProps={imageProps}
            label={accessibilityLabel}
            onPress={onPress}
          />
        ) : (
          <Image
            {...imageProps}
            uri={url && withQuality(url, 50)}
            accessibilityLabel={accessibilityLabel}
            recyclingKey={recyclingKey}
          />
        ))}
      {hasImage && showLock && (
        <View pointerEvents="none" style={[styles.lock, { height, width }]}>
          <SvgIcon name={svgIconsName.LockSvg} primaryColor={palette.white} height={vs(36)} width={s(36)} />
        </View>
      )}
    </View>
  );
}
