/*
 * Holds the palette-dependent styles that the checkout's payment components share: the failure
 * sheet, the loading shimmer and the UPI form all take theirs from here. Components call
 * `PaymentPageStyles` with the current palette and pick entries by name. Changing an entry
 * therefore reaches several components, `row` above all, which shapes the shimmer's lines as well.
 */
import { StyleSheet } from 'react-native';
import { fonts, paletteStyles, s, vs } from '#/core/theme';

/**
 * The least height or width of things to press, left unscaled so that a small screen can't shrink
 * it. `Math.max` applies it to scaled heights: if `vs(40)` came to 36, a field would still be 44
 * high, and if it came to 50, the field would be 50.
 */
const touchSize = 44;

/**
 * Some entries depend on each other. `searchField` keeps `touchSize` free on its right because
 * `searchButton` lies over that strip at the same width; without it, long text would run under the
 * button. `minWidth: 0` lets two fields shrink side by side in a `fieldPair`.
 */
export const PaymentPageStyles = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.primaryBackground },
  belowHeader: { height: vs(12) },
  belowProgressBar: { height: vs(40) },
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  grow: { flex: 1 },
  centred: { textAlign: 'center' },

  delivery: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(10),
    marginHorizontal: s(16),
    marginBottom: vs(4),
    padding: s(12),
    backgroundColor: palette.secondaryBackground,
  },

  row: { flexDirection: 'row', alignItems: 'center', gap: s(12), minHeight: vs(56), paddingVertical: vs(6) },
  rowIcon: { width: s(45), alignItems: 'center' },
  // The white tiles keep logos in dark ink readable in dark mode.
  logoTile: {
    height: s(30),
    paddingHorizontal: s(3),
    justifyContent: 'center',
    borderRadius: s(4),
    backgroundColor: palette.white,
  },
  /** Shows only the top of a square icon, where its wordmark lies. */
  wordmark: { height: s(16), overflow: 'hidden' },
  logo: { backgroundColor: palette.transparent },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: palette.borderColor },

  form: { gap: vs(12), paddingTop: vs(6) },
  fieldPair: { flexDirection: 'row', gap: s(12) },
  field: {
    height: Math.max(vs(40), touchSize),
    minWidth: 0,
    paddingHorizontal: s(12),
    paddingVertical: 0,
    borderWidth: 0.5,
    borderColor: palette.primaryText,
    color: palette.primaryText,
    fontFamily: fonts.light,
    fontSize: s(13),
    outlineOffset: -2,
  },
  filledField: { fontFamily: fonts.regular },
  saveBox: { flexDirection: 'row', alignItems: 'center', gap: s(8), minHeight: touchSize },
  button: { height: Math.max(vs(48), touchSize), paddingVertical: 0 },

  banks: { flexDirection: 'row' },
  bank: { flex: 1, alignItems: 'center', gap: vs(6), paddingVertical: vs(6) },
  bankLogo: { padding: s(4), borderRadius: s(4), backgroundColor: palette.white },
  searchField: { paddingRight: touchSize },
  searchButton: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: touchSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
  bankList: { paddingHorizontal: s(16), paddingBottom: vs(24) },
  bankRow: {
    minHeight: vs(48),
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: palette.borderColor,
  },
  noBank: { marginTop: vs(32), textAlign: 'center' },

  loaderRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  cancel: { minWidth: touchSize, minHeight: touchSize, alignItems: 'flex-end', justifyContent: 'center' },

  failure: {
    flex: 1,
    justifyContent: 'center',
    gap: vs(12),
    paddingHorizontal: s(16),
    paddingBottom: vs(16),
  },
  failureMessage: { marginBottom: vs(12), textAlign: 'center' },

  shimmer: { paddingHorizontal: s(16) },
  shimmerTitle: { justifyContent: 'space-between' },
}));
