import { paletteStyles, s, vs } from '#/core/theme';

export const logoSize = { width: s(120), height: vs(120) };

export const HomeStyles = paletteStyles((palette) => ({
  container: { flex: 1, backgroundColor: palette.primaryBackground },
  /** The system status bar overlays the screen. */
  statusBar: { backgroundColor: palette.black },
  loader: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  logo: { backgroundColor: palette.transparent },
}));
