/*
 * Builds the gig page's styles from the current palette, including those of the busy overlay that
 * covers it.
 */
import { ms, paletteStyles, s, vs } from '#/core/theme';

/**
 * The ring is a fixed 100 by 100, the size of the drawing GigBusyOverlay puts in it, so change
 * both together. The arc is positioned absolutely to let the percentage sit centred over it, and
 * the rotation belongs to the arc alone, which keeps that text upright.
 */
export const CreatorsGigDetailsStyles = paletteStyles((palette) => ({
  fill: { flex: 1 },
  content: { paddingHorizontal: s(16), paddingTop: vs(12), paddingBottom: vs(100) },
  tracker: { marginTop: vs(4), marginBottom: vs(28) },
  header: { borderRadius: ms(16), backgroundColor: palette.primaryBackground },
  error: {
    paddingHorizontal: s(16),
    paddingVertical: vs(8),
    textAlign: 'center',
    color: palette.tertiaryColor,
  },
  terms: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(10),
    minHeight: 44,
    paddingHorizontal: s(16),
    paddingVertical: vs(10),
  },
  footer: { backgroundColor: palette.primaryBackground, boxShadow: `0 -1px 0 ${palette.dividerColor}` },
  toast: { backgroundColor: palette.brandPurple },
  disabled: { opacity: 0.4 },
  overlay: {
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
    gap: vs(20),
    backgroundColor: 'rgba(0, 0, 0, 0.9)',
  },
  ring: { width: 100, height: 100, alignItems: 'center', justifyContent: 'center' },
  /** Turned so that the arc starts at the top. */
  arc: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
  overlayText: { textAlign: 'center', color: palette.white },
}));
