import { paletteStyles } from '#/core/theme';

export const ComingSoonStyles = paletteStyles((palette) => ({
  container: { flex: 1, justifyContent: 'center', backgroundColor: palette.primaryBackground },
  text: { color: palette.primaryText, textAlign: 'center' },
}));
