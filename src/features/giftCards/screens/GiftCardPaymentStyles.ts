import { paletteStyles, s, vs } from '#/core/theme';

export const GiftCardPaymentStyles = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.primaryBackground },
  content: { flexGrow: 1, justifyContent: 'center' },
  column: { alignItems: 'center', gap: vs(8), paddingHorizontal: s(24), paddingBottom: vs(12) },
  centred: { maxWidth: '100%', textAlign: 'center' },
  details: { minHeight: 44 },
  underlined: { textDecorationLine: 'underline' },
  continue: { margin: s(16) },
}));
