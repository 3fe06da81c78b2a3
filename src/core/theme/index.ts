export { fonts } from './fonts';
export { type ColourName, type Palette, themes } from './palettes';
export { ms, mvs, s, tabBarHeight, vs } from './scaling';
export { paletteStyles } from './styles';
export { applySystemTheme, getThemePalette, setTheme, themeSlice } from './themeSlice';
export { type TextVariant, typography } from './typography';
