import { paletteStyles, s } from '#/core/theme';

export const PlainPageStyles = paletteStyles((palette) => ({
  container: {
    flex: 1,
    gap: s(12),
    alignItems: 'center',
    justifyContent: 'center',
    padding: s(24),
    backgroundColor: palette.primaryBackground,
  },
  button: {
    minHeight: 48,
    marginTop: s(12),
    paddingHorizontal: s(24),
    justifyContent: 'center',
    backgroundColor: palette.primaryText,
  },
  buttonText: { color: palette.primaryBackground },
}));
