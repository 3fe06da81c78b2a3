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

export type ImageCardCarouselProps = Omit<ImageCardProps, 'timerProps' | 'highPriority' | 'showQCLogo'> & {
  images_url?: readonly string[];
  /** Page through `images_url` instead of showing `url`. */
  showCarousel?: boolean;
  /** Under a veil with a lock: nothing to be bought now. */
  showLock?: boolean;
};

type PicturesProps = {
  urls: readonly string[];
  picture: ImageProps & { width: number; height: number };
  label?: string;
  onPress?: () => void;
};

/** The same picture may come twice. */
const keyOf = (url: string, index: number) => `${index} ${url}`;

function Pictures({ urls, picture, label = 'Product', onPress }: PicturesProps) {
  const styles = ImageCardStyles(usePalette());
  const [current, setCurrent] = useState(0);
  return (
    <>
      <Pager
        pages={urls}
        keyOf={keyOf}
        width={picture.width}
        height={picture.height}
        index={current}
        onIndexChange={setCurrent}
        renderPage={(url, index) => (
          <Touchable
            accessibilityLabel={`${label}, picture ${index + 1} of ${urls.length}`}
            activeOpacity={1}
            onPress={onPress}
          >
            <Image {...picture} uri={withQuality(url, 50)} />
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

/** A product's picture as a tile under a lock, or all of its pictures to page through. */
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
  const hasPicture = isInViewport && !!height && !!width;
  const picture = { height: height ?? 0, width, resizeMode, style, showLoader };
  return (
    <View style={[styles.tile, { width, height }, containerStyle]}>
      <Pill isInViewport={isInViewport} {...pill} />
      {hasPicture &&
        (showCarousel && images_url ? (
          <Pictures
            key={recyclingKey}
            urls={images_url}
            picture={picture}
            label={accessibilityLabel}
            onPress={onPress}
          />
        ) : (
          <Image
            {...picture}
            uri={url && withQuality(url, 50)}
            accessibilityLabel={accessibilityLabel}
            recyclingKey={recyclingKey}
          />
        ))}
      {hasPicture && showLock && (
        <View pointerEvents="none" style={[styles.lock, { height, width }]}>
          <SvgIcon name={svgIconsName.LockSvg} primaryColor={palette.white} height={vs(36)} width={s(36)} />
        </View>
      )}
    </View>
  );
}
