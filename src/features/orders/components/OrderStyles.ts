/*
 * Holds the measures and palette-dependent styles that the order lists, their cards and their
 * placeholders share. Components call the factory with the current palette while they render, so
 * the colours follow the palette they are given.
 */
import { ms, paletteStyles, s, vs } from '#/core/theme';

/**
 * Width and height both go through vs, so one scale governs the two sides. The placeholder and the
 * real picture spread this same object; giving either its own size would make the line jump once
 * data arrives.
 */
export const linePicture = { width: vs(80), height: vs(108) };

export const OrderStyles = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.primaryBackground },
  fill: { flex: 1 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  inline: { flexDirection: 'row', alignItems: 'center' },
  underlined: { textDecorationLine: 'underline' },
  picture: { backgroundColor: palette.secondaryBackground },
  rider: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },

  // Lists
  list: { paddingBottom: vs(24) },
  footer: { height: vs(100) },
  separator: { height: ms(0.5), marginTop: vs(16), backgroundColor: palette.dividerColor },
  cardHeader: { paddingHorizontal: s(16), paddingTop: vs(16) },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(12),
    paddingHorizontal: s(16),
    paddingTop: vs(10),
  },
  status: { flex: 1, gap: vs(4) },
  bars: { gap: vs(6) },

  // Store bills
  bill: { paddingBottom: vs(16), borderBottomWidth: ms(0.5), borderBottomColor: palette.dividerColor },
  moreItems: { position: 'absolute', inset: 0, backgroundColor: palette.transparent55 },
  moreItemsText: { color: palette.white },
  billTitle: { marginVertical: vs(12), textAlign: 'center' },
  billItems: { flexGrow: 1, justifyContent: 'center', gap: s(12), paddingHorizontal: s(16) },
  billItem: { alignItems: 'center', gap: vs(8) },
  closeButton: { margin: s(16) },
}));
