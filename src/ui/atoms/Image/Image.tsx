import type { ImageContentFit } from 'expo-image';
import { useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { usePalette } from '#/core/store';
import { ImageStyles } from './ImageStyles';
import { Picture } from './Picture';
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
  /** Size of the picture itself; `style` is for the box around it. */
  height?: number;
  width?: number;
  style?: StyleProp<ViewStyle>;
  resizeMode?: ResizeMode;
  /** A spinner until the picture has loaded. */
  showLoader?: boolean;
  highPriority?: boolean;
  /** What the picture says; without it, it is an ornament that screen readers pass over. */
  accessibilityLabel?: string;
  /** For rows that are used again: names the record, so that the last one's picture never shows for the next. */
  recyclingKey?: string;
  onLoad?: () => void;
};

/** On the road a picture often fails to load. It is asked for again after so long, each time with more patience. */
const pauses = [2000, 5000, 15_000, 60_000];

function useTries(uri?: string) {
  const [tries, setTries] = useState(0);
  const [failed, setFailed] = useState<string>();
  const hasFailed = failed !== undefined && failed === uri;
  useEffect(() => {
    if (!hasFailed || tries >= pauses.length) return;
    const timer = setTimeout(() => {
      setFailed(undefined);
      setTries(tries + 1);
    }, pauses[tries]);
    return () => clearTimeout(timer);
  }, [hasFailed, tries]);
  return { tries, hasFailed, onError: () => setFailed(uri) };
}

/** A picture from the network, kept on the phone once it has been loaded. */
export function Image({
  uri,
  height,
  width,
  style,
  resizeMode = 'contain',
  showLoader = false,
  highPriority = false,
  accessibilityLabel,
  recyclingKey = '',
  onLoad,
}: ImageProps) {
  const styles = ImageStyles(usePalette());
  const [loaded, setLoaded] = useState<string>();
  const { tries, hasFailed, onError } = useTries(uri);
  const isLoaded = loaded === recyclingKey;
  return (
    <View style={[!isLoaded && styles.container, style]}>
      <Picture
        key={tries}
        uri={uri}
        width={width}
        height={height}
        fit={contentFits[resizeMode]}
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
