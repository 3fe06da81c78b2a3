import type { ImageContentFit } from 'expo-image';
import { useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { usePalette } from '#/core/store';
import { ImageStyles } from './ImageStyles';
import { Picture } from './Picture';
import { productPhotoTop } from './productPhoto';
import { Spinner } from './Spinner';

export type ResizeMode = 'contain' | 'cover' | 'stretch' | 'center';

export const contentFits: Record<ResizeMode, ImageContentFit> = {
  contain: 'contain',
  cover: 'cover',
  stretch: 'fill',
  center: 'scale-down',
};

export type ImageProps = {
  uri?: string;
  /** Size of the image; `style` applies to its container. */
  height?: number;
  width?: number;
  style?: StyleProp<ViewStyle>;
  resizeMode?: ResizeMode;
  /** What `cover` keeps of a tall image, from 0 (its upper end) to 100; the middle by default. */
  top?: number;
  /** Sets `top` for one of the shop's product photos. */
  isProduct?: boolean;
  /** Blur radius in points. */
  blur?: number;
  /** Shows a spinner until the image has loaded. */
  showLoader?: boolean;
  highPriority?: boolean;
  /** Alt text; without it, screen readers skip the image as decorative. */
  accessibilityLabel?: string;
  /** Identifies the item in recycled rows, so that the previous item's image never shows. */
  recyclingKey?: string;
  onLoad?: () => void;
};

/** Retry backoff in ms; image requests often fail on mobile networks. */
const retryDelays = [2000, 5000, 15_000, 60_000];

function useRetries(uri?: string) {
  const [tries, setTries] = useState(0);
  const [failed, setFailed] = useState<string>();
  const hasFailed = failed !== undefined && failed === uri;
  useEffect(() => {
    if (!hasFailed || tries >= retryDelays.length) return;
    const timer = setTimeout(() => {
      setFailed(undefined);
      setTries(tries + 1);
    }, retryDelays[tries]);
    return () => clearTimeout(timer);
  }, [hasFailed, tries]);
  return { tries, hasFailed, onError: () => setFailed(uri) };
}

/** Remote image with caching and retries. */
export function Image({
  uri,
  height,
  width,
  style,
  resizeMode = 'contain',
  top = 50,
  isProduct = false,
  blur,
  showLoader = false,
  highPriority = false,
  accessibilityLabel,
  recyclingKey = '',
  onLoad,
}: ImageProps) {
  const styles = ImageStyles(usePalette());
  const [loaded, setLoaded] = useState<string>();
  const { tries, hasFailed, onError } = useRetries(uri);
  const isLoaded = loaded === recyclingKey;
  return (
    <View style={[!isLoaded && styles.container, style]}>
      <Picture
        key={tries}
        uri={uri}
        width={width}
        height={height}
        fit={contentFits[resizeMode]}
        top={isProduct ? productPhotoTop(width, height) : top}
        blur={blur}
        highPriority={highPriority}
        label={accessibilityLabel}
        recyclingKey={recyclingKey}
        onLoad={() => {
          setLoaded(recyclingKey);
          onLoad?.();
        }}
        onError={onError}
      />
      {showLoader && !isLoaded && !hasFailed && <Spinner height={height} width={width} />}
    </View>
  );
}
