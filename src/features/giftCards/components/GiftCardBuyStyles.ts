import { StyleSheet } from 'react-native';
import { fonts, paletteStyles, s, vs } from '#/core/theme';

const touchSize = 44;

/** The height of the landing banner and of a card shown at full width. */
export const coverHeight = vs(562);

export const GiftCardBuyStyles = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.primaryBackground },
  grow: { flex: 1 },
  content: { paddingBottom: vs(16) },
  inset: { paddingHorizontal: s(16) },
  title: { marginTop: vs(20), marginBottom: vs(8), paddingHorizontal: s(16) },
  error: { color: palette.tertiaryColor },
  styleError: { color: palette.tertiaryColor, textAlign: 'center' },
  footer: { gap: vs(6), paddingHorizontal: s(16), paddingTop: vs(8), paddingBottom: vs(16) },
  buttonPair: { flexDirection: 'row', gap: s(12) },
  button: { height: Math.max(vs(46), touchSize), paddingVertical: 0, paddingHorizontal: s(8) },
  floatingBack: {
    position: 'absolute',
    left: s(12),
    borderRadius: touchSize,
    backgroundColor: palette.whiteOpacitySeven,
    width: touchSize,
    height: touchSize,
    alignItems: 'center',
    justifyContent: 'center',
  },

  progress: { flexDirection: 'row', paddingVertical: vs(8) },
  step: { flex: 1, alignItems: 'center', gap: vs(4) },
  track: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  thinLine: { height: StyleSheet.hairlineWidth, backgroundColor: palette.grey },
  thickLine: { height: 2, backgroundColor: palette.primaryText },
  caption: { textAlign: 'center' },

  styleRow: { paddingHorizontal: s(11) },
  styleTile: { padding: s(3), borderWidth: s(2), borderColor: palette.transparent },
  chosenTile: { borderColor: palette.primaryText },

  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: s(8), paddingHorizontal: s(16), marginBottom: vs(4) },
  chip: {
    flexGrow: 1,
    flexBasis: '30%',
    minHeight: touchSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: palette.borderColor,
  },
  chosenChip: { borderColor: palette.primaryText, backgroundColor: palette.primaryText },
  chosenChipText: { color: palette.buttonTitle },
  note: {
    height: vs(110),
    marginHorizontal: s(16),
    padding: s(12),
    borderWidth: 1,
    borderColor: palette.borderColor,
    color: palette.primaryText,
    fontFamily: fonts.light,
    fontSize: s(12),
    textAlignVertical: 'top',
  },

  greeting: { gap: vs(8), padding: s(16), backgroundColor: palette.secondaryBackground },
  fact: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginHorizontal: s(16),
    paddingVertical: vs(12),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: palette.borderColor,
  },
}));
