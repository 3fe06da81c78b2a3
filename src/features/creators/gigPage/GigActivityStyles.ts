/*
 * Styles the activity timeline; a long description shrinks and wraps while its time keeps full
 * width, and a radius of half the avatar's side makes it round.
 */
import { paletteStyles, s, vs } from '#/core/theme';

export const GigActivityStyles = paletteStyles((palette) => ({
  entry: { gap: vs(8), paddingVertical: vs(10), borderTopWidth: 0.4, borderTopColor: palette.borderColor },
  row: { flexDirection: 'row', alignItems: 'center', gap: s(8) },
  own: { flexDirection: 'row-reverse' },
  avatar: { width: s(24), height: s(24), borderRadius: s(12), backgroundColor: palette.primaryText },
  shrink: { flexShrink: 1 },
  time: { flexShrink: 0, opacity: 0.6 },
  media: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: s(8) },
}));
