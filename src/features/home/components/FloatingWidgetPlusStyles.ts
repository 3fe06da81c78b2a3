import { paletteStyles, s, vs } from '#/core/theme';

export const FloatingWidgetPlusStyles = paletteStyles((palette) => ({
  pill: {
    position: 'absolute',
    right: s(16),
    bottom: vs(80),
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: palette.white,
    borderRadius: 22,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.25)',
  },
  aboveReview: { bottom: vs(160) },
  box: { overflow: 'hidden' },
  /** As broad as the open box, so that the text does not wrap or move while the box closes. */
  text: { width: vs(180), paddingLeft: s(16), color: palette.black },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
}));
