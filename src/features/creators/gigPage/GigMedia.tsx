import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { Image, Video } from '#/ui';
import { useInFront } from '#/ui/hooks/useInFront';
import { GigDescriptionStyles } from './GigDescriptionStyles';

export const thumbnailSize = { width: s(46), height: vs(56) };

export const isMedia = (type: string) => type === 'image' || type === 'video';

/** The thumbnail of an uploaded image or video; nothing for other content. */
export function GigMedia({ type, url }: { type: string; url: string }) {
  const media = { uri: url, ...thumbnailSize, style: GigDescriptionStyles(usePalette()).thumbnail };
  const isInFront = useInFront();
  if (type === 'video') return <Video {...media} isInViewport={isInFront} muted />;
  return type === 'image' && <Image {...media} resizeMode="cover" accessibilityLabel="Uploaded image" />;
}
