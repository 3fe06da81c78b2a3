import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import type { Palette } from './palettes';

type NamedStyles<T> = { [Name in keyof T]: ViewStyle | TextStyle | ImageStyle };

/**
 * Makes a component's style builder: a function of the palette that builds its styles once per palette.
 *
 *     export const PriceViewStyles = paletteStyles((palette) => ({ price: { color: palette.primaryText } }));
 */
export function paletteStyles<T extends NamedStyles<T>>(
  build: (palette: Palette) => T & NamedStyles<unknown>,
) {
  const built = new WeakMap<Palette, T>();
  return (palette: Palette): T => {
    let styles = built.get(palette);
    if (!styles) {
      styles = StyleSheet.create(build(palette)) as T;
      built.set(palette, styles);
    }
    return styles;
  };
}
