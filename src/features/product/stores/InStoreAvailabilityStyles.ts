/*
 * Holds the styles shared by the store sheet, its header and its store cards, built from the
 * current palette.
 */
import { paletteStyles, s, vs } from '#/core/theme';

/**
 * One side margin for header, cards and button keeps their edges in line.
 */
const side = s(16);

/**
 * The search field, the toggle and the head of a card are at least 44 high, whatever the scaling
 * gives. searchIcon spans the full height of the field and centres its content, while the field's
 * right padding keeps typed text from running under it.
 */
export const InStoreAvailabilityStyles = paletteStyles((palette) => ({
  list: { paddingBottom: vs(12) },
  centred: { textAlign: 'center' },
  accent: { color: palette.tertiaryColor },
  link: { textDecorationLine: 'underline' },
  message: { marginVertical: vs(28), marginHorizontal: side },

  header: { gap: vs(8), paddingBottom: vs(4) },
  field: { height: Math.max(vs(40), 44), paddingRight: s(40) },
  searchIcon: { position: 'absolute', right: s(28), top: 0, bottom: 0, justifyContent: 'center' },
  product: { flexDirection: 'row', gap: s(12), paddingHorizontal: side },
  productText: { flex: 1, gap: vs(6), justifyContent: 'center', alignItems: 'flex-start' },
  noPicture: { width: s(90), height: vs(120), backgroundColor: palette.secondaryTabIcon },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(8),
    minHeight: 44,
    paddingHorizontal: side,
  },

  store: {
    gap: vs(4),
    marginHorizontal: side,
    paddingVertical: vs(12),
    borderTopWidth: 0.5,
    borderColor: palette.borderColor,
  },
  storeHead: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  storeName: { flex: 1 },
  /** Minimum touch target. */
  storeButton: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  soldOut: { color: palette.grey, textDecorationLine: 'line-through' },
  inStock: { flexDirection: 'row', alignItems: 'center', gap: s(6) },

  closeButton: { marginHorizontal: side, marginVertical: vs(10), height: vs(48), paddingVertical: 0 },
}));
