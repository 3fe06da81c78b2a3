/*
 * Lays out the update prompt: a picture pinned to the top left behind a centred card, with the
 * skip button and its shade above them. The shade takes no touches, so it does not block what lies
 * beneath it.
 */
import { paletteStyles, s, vs } from '#/core/theme';

export const AppUpdateStyles = paletteStyles((palette) => ({
  container: { alignItems: 'center', justifyContent: 'center' },
  picture: { position: 'absolute', top: 0, left: 0 },
  card: {
    alignItems: 'center',
    gap: vs(12),
    marginHorizontal: s(20),
    paddingVertical: vs(24),
    paddingHorizontal: s(20),
    backgroundColor: palette.whiteOpacitySeven,
  },
  text: { textAlign: 'center', color: palette.black },
  update: { marginTop: vs(8), minWidth: s(160) },
  /** Keeps the white button readable over a light image. */
  shade: { position: 'absolute', top: 0, left: 0, right: 0, height: vs(140), pointerEvents: 'none' },
  skip: { position: 'absolute', top: vs(65), right: s(16) },
}));
