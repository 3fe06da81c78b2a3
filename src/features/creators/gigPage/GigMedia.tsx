import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { Image, Video } from '#/ui';
import { useInFront } from '#/ui/hooks/useInFront';
import { GigDescriptionStyles } from './GigDescriptionStyles';

export const thumbnailSize = { width: s(46), height: vs(56) };

export const isMedia = (type: string) => type === 'image' || type === 'video';

/** The thumbnail of an uploaded image or video; nothing for other content. A video plays unless `isStill`. */
export function GigMedia({ type, url, isStill }: { type: string; url: string; isStill?: boolean }) {
  const media = { uri: url, ...thumbnailSize, style: GigDescriptionStyles(usePalette()).thumbnail };
  const isInFront = useInFront();
  if (type === 'video') return <Video {...media} isInViewport={isInFront && !isStill} muted />;
  return type === 'image' && <Image {...media} resizeMode="cover" accessibilityLabel="Uploaded image" />;
}
