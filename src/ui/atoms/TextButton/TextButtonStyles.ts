import { ms, type Palette, paletteStyles, s, vs } from '#/core/theme';
import { isIos } from '#/core/vocabulary';

export const TextButtonStyles = paletteStyles((palette) => ({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: isIos ? 1 : 0.5,
    paddingVertical: vs(13),
    paddingHorizontal: s(16),
  },
  transparent: { backgroundColor: palette.transparentButtonBg, borderWidth: 0, paddingHorizontal: s(24) },
  underline: { borderWidth: 0, borderBottomWidth: ms(0.5), paddingVertical: 0, paddingHorizontal: 0 },
  text: { borderWidth: 0, paddingVertical: 0, paddingHorizontal: 0, margin: 0 },
  title: { textAlign: 'center' },
  uppercaseText: { textTransform: 'uppercase' },
  loader: { marginLeft: s(6) },
  dotLoaderBg: { backgroundColor: palette.transparentBackgroundColor },
  lockIconContainer: { marginRight: s(4) },
  shimmerParentStyle: { paddingVertical: 0, paddingHorizontal: 0, borderWidth: 0 },
  shimmerTextContainer: {
    position: 'absolute',
    top: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
}));

export type TextButtonVariant = 'outlined' | 'contained' | 'transparent' | 'underline' | 'text';

/** Resolves a variant's border, fill and title colours from the caller's colours or the palette. */
export function buttonColours(
  variant: TextButtonVariant,
  palette: Palette,
  color?: string,
  textColor?: string,
): { title: string; border: string; fill?: string } {
  const border = color || palette.white;
  switch (variant) {
    case 'contained':
      return { title: textColor || palette.black, border, fill: border };
    case 'transparent':
      return { title: textColor || palette.black, border };
    case 'underline': {
      const line = textColor || palette.secondaryText;
      return { title: line, border: line };
    }
    case 'text':
      return { title: textColor || palette.primaryText, border };
    default:
      return { title: textColor || palette.white, border };
  }
}
