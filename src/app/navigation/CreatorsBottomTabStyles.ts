import { paletteStyles, vs } from '#/core/theme';

export const CreatorsBottomTabStyles = paletteStyles((palette) => ({
  bar: { backgroundColor: palette.primaryBackground, borderTopWidth: 0 },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  overlay: { alignItems: 'center', justifyContent: 'center', backgroundColor: palette.transparent60 },
  overlayText: { marginTop: vs(16), color: palette.white, textAlign: 'center' },
}));
