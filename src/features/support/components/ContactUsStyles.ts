/*
 * Builds the styles shared by the contact screen, its loading placeholder and the FAQ answers.
 */
import { paletteStyles, s, vs } from '#/core/theme';

/**
 * `cardText` takes the width that a card's picture leaves, so a long description wraps beside it.
 * Two cards in a `cardRow` split it evenly, while a single one fills it.
 */
export const ContactUsStyles = paletteStyles((palette) => ({
  container: { flex: 1, backgroundColor: palette.primaryBackground },
  content: { paddingBottom: 40 },
  answer: { paddingHorizontal: s(4) },
  link: { color: palette.blue, textDecorationLine: 'underline' },

  cards: { gap: s(8), margin: s(16), marginTop: vs(24) },
  cardRow: { flexDirection: 'row', gap: s(8) },
  card: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(8),
    padding: s(16),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: palette.dividerColor,
    backgroundColor: palette.secondaryTabIcon,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.08)',
  },
  cardText: { flex: 1, gap: vs(2) },
  description: { opacity: 0.7 },

  shimmerChips: { flexDirection: 'row', gap: s(8), padding: s(16) },
  shimmerQuestion: { gap: vs(6), padding: s(16), borderTopWidth: 1, borderColor: palette.dividerColor },
}));
