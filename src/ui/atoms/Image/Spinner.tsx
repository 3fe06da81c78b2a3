import { ActivityIndicator } from 'react-native';
import { usePalette } from '#/core/store';
import { ImageStyles } from './ImageStyles';

/** Turns in the middle of a picture or film of this size until that has come. */
export function Spinner({ height = 0, width = 0 }: { height?: number; width?: number }) {
  const palette = usePalette();
  return (
    <ActivityIndicator
      color={palette.primaryText}
      style={[ImageStyles(palette).loader, { top: height / 2.1, left: width / 2.1 }]}
    />
  );
}
