import type { PictureProps } from './Picture';

/** A plain `img`: expo-image's web component renders three times per image and forces a layout in between. */
export function Picture({ uri, width, height, fit, highPriority, label, onLoad, onError }: PictureProps) {
  if (!uri) return <div style={{ width, height }} />;
  return (
    <img
      key={uri}
      alt={label ?? ''}
      loading={highPriority ? 'eager' : 'lazy'}
      fetchPriority={highPriority ? 'high' : 'auto'}
      src={uri}
      draggable={false}
      style={{ width, height, objectFit: fit }}
      onLoad={onLoad}
      onError={onError}
    />
  );
}
