import { ActivityIndicator } from 'react-native';
import { usePalette } from '#/core/store';
import { ImageStyles } from './ImageStyles';

/** Spinner centred over an image or video of this size. */
export function Spinner({ height = 0, width = 0 }: { height?: number; width?: number }) {
  const palette = usePalette();
  return (
    <ActivityIndicator
      color={palette.primaryText}
      style={[ImageStyles(palette).loader, { top: height / 2.1, left: width / 2.1 }]}
    />
  );
}
