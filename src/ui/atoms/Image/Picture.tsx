import { Image, type ImageContentFit } from 'expo-image';

export type PictureProps = {
  uri?: string;
  width?: number;
  height?: number;
  fit: ImageContentFit;
  /** Vertical position in percent; 50 centres the image. */
  top: number;
  blur?: number;
  highPriority: boolean;
  label?: string;
  recyclingKey: string;
  onLoad: () => void;
  onError: () => void;
};

/** The native image view, cached in memory and on disk. */
export const Picture = ({
  uri,
  width,
  height,
  fit,
  top,
  blur,
  highPriority,
  label,
  recyclingKey,
  ...events
}: PictureProps) => (
  <Image
    source={uri}
    style={{ width, height }}
    contentFit={fit}
    contentPosition={{ top: `${top}%`, left: '50%' }}
    blurRadius={blur}
    cachePolicy="memory-disk"
    priority={highPriority ? 'high' : 'normal'}
    recyclingKey={recyclingKey || null}
    accessible={!!label}
    accessibilityLabel={label ?? ''}
    {...events}
  />
);
