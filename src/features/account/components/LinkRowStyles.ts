/*
 * Lays out a link row for a given palette. The chevron's automatic left margin pushes it to the
 * far end, and the row stays at least 44 high where scaling gives less.
 */
import { paletteStyles, s, vs } from '#/core/theme';

export const LinkRowStyles = paletteStyles((palette) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(8),
    minHeight: Math.max(44, vs(52)),
    marginHorizontal: s(16),
    borderBottomWidth: 1,
    borderColor: palette.dividerColor,
  },
  title: { flexShrink: 1 },
  badge: { paddingHorizontal: s(6), paddingVertical: vs(2), backgroundColor: palette.sand },
  badgeText: { color: palette.black },
  /** The negative margin cancels the blank side of the icon's box. */
  chevron: { marginLeft: 'auto', marginRight: -s(10) },
}));
