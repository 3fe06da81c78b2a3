/*
 * Styles a notification entry: the outer margins, the tinted card, its rows and the edge of a card
 * behind it. `read` and `unread` hold only a background, so either can be laid over `card` or
 * `stack`.
 */
import { paletteStyles, s, vs } from '#/core/theme';

/**
 * `more` lines up with the description above it: its left margin of s(30) is the avatar's s(24)
 * plus the row gap of s(6), so change them together. Its negative top margin takes back half of
 * the card's vs(8) gap.
 */
export const NotificationCardStyles = paletteStyles((palette) => ({
  entry: { marginHorizontal: s(16), marginTop: vs(10) },
  card: { gap: vs(8), paddingHorizontal: s(16), paddingVertical: vs(16), borderRadius: s(16) },
  read: { backgroundColor: palette.primaryBackground },
  unread: { backgroundColor: palette.brandPurpleLight },
  /** The edge of a second card. It does not run behind the first, whose tint is translucent. */
  stack: {
    height: vs(8),
    marginHorizontal: s(14),
    borderBottomLeftRadius: s(16),
    borderBottomRightRadius: s(16),
    opacity: 0.6,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: s(6) },
  text: { flex: 1 },
  avatar: {
    alignItems: 'center',
    justifyContent: 'center',
    width: s(24),
    height: s(24),
    borderRadius: s(12),
    backgroundColor: palette.primaryText,
  },
  initial: { color: palette.primaryBackground },
  more: { marginLeft: s(30), marginTop: -vs(4), color: palette.brandPurpleText },
}));
