/*
 * Holds the styles of the refund screens as three functions of the palette, so that colours follow
 * the theme. A component passes in the result of `usePalette` and reads the named styles from what
 * it gets back.
 */
import { StyleSheet } from 'react-native';
import { paletteStyles, s, vs } from '#/core/theme';

/**
 * `reference` and `referenceValue` both need `flexShrink`, so that a long reference is cut to its
 * one line instead of pushing the copy icon out of the row. `veil` fills its parent, which makes
 * it cover the image drawn before it.
 */
export const refundStyles = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.primaryBackground },
  list: { flexGrow: 1, paddingBottom: vs(24) },
  card: {
    gap: vs(4),
    padding: s(16),
    borderBottomWidth: 1,
    borderBottomColor: palette.dividerColor,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: s(4) },
  reference: { flexDirection: 'row', alignItems: 'center', gap: s(6), flexShrink: 1 },
  referenceValue: { flexShrink: 1, color: palette.green },
  summary: { flexDirection: 'row', alignItems: 'center', gap: s(12), marginTop: vs(8) },
  texts: { flex: 1, gap: vs(4) },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.disablePhoto,
  },
  veilText: { color: palette.white },
}));

export const refundAmountDetailsStyle = paletteStyles((palette) => ({
  sheet: { flex: 1, gap: vs(12), paddingHorizontal: s(16), paddingBottom: vs(16) },
  title: { textAlign: 'center', paddingVertical: vs(4) },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: s(16), paddingVertical: vs(6) },
  statement: { marginTop: vs(10), color: palette.blackOpacity60 },
  strip: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: s(8) },
}));

/**
 * `disabled` is laid over `button` and changes only the opacity, so the button keeps its size.
 */
export const walletBalanceCardStyle = paletteStyles((palette) => ({
  card: {
    gap: vs(6),
    margin: s(16),
    marginBottom: vs(8),
    padding: s(16),
    backgroundColor: palette.secondaryBackground,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: s(6) },
  button: { minHeight: 44, marginTop: vs(10) },
  disabled: { opacity: 0.5 },
  note: { textAlign: 'center' },
}));
