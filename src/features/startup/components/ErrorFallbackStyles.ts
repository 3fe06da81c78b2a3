/*
 * Lays out the error screen: a picture pinned to the top left and, centred vertically over it, a
 * dark translucent card that keeps the white text readable.
 */
import { paletteStyles, s, vs } from '#/core/theme';

export const ErrorFallbackStyles = paletteStyles((palette) => ({
  container: { flex: 1, justifyContent: 'center' },
  picture: { position: 'absolute', top: 0, left: 0 },
  card: {
    alignItems: 'center',
    gap: vs(12),
    marginHorizontal: s(20),
    paddingVertical: vs(20),
    paddingHorizontal: s(16),
    backgroundColor: 'rgba(0, 0, 0, 0.70)',
  },
  text: { textAlign: 'center', color: palette.white },
  button: { marginTop: vs(8) },
}));
