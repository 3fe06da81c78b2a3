import type { PictureProps } from './Picture';

// A failed image shows its background, not the browser's mark. Also for images of `expo-image` and of server texts.
for (const type of ['load', 'error']) {
  const markFailed = ({ target }: Event) => {
    if (target instanceof HTMLImageElement) target.toggleAttribute('data-failed', type === 'error');
  };
  document.addEventListener(type, markFailed, true);
}

/** A plain `img`: expo-image's web component renders three times per image and forces a layout in between. */
export function Picture({
  uri,
  width,
  height,
  fit,
  top,
  blur,
  highPriority,
  label,
  recyclingKey,
  onLoad,
  onError,
}: PictureProps) {
  if (!uri) return <div style={{ width, height }} />;
  // Lists render only the rows near the screen, and a lazy image in a clipped row would wait until it is visible.
  const isEager = highPriority || !!recyclingKey;
  return (
    <img
      key={uri}
      alt={label ?? ''}
      loading={isEager ? 'eager' : 'lazy'}
      fetchPriority={highPriority ? 'high' : 'auto'}
      src={uri}
      draggable={false}
      style={{
        width,
        height,
        objectFit: fit,
        objectPosition: `50% ${top}%`,
        filter: blur ? `blur(${blur}px)` : undefined,
      }}
      onLoad={onLoad}
      onError={onError}
    />
  );
}
