import { paletteStyles, tabBarHeight, vs } from '#/core/theme';

export const CreatorsBottomTabStyles = paletteStyles((palette) => ({
  bar: { height: tabBarHeight, backgroundColor: palette.primaryBackground, borderTopWidth: 0 },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  overlay: { alignItems: 'center', justifyContent: 'center', backgroundColor: palette.transparent60 },
  /** Keeps the overlay's text readable over the page's text. */
  overlayPanel: { padding: vs(24), borderRadius: vs(16), backgroundColor: palette.fadeGrey },
  overlayText: { marginTop: vs(16), color: palette.white, textAlign: 'center' },
}));
