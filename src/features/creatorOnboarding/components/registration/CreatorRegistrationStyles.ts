/*
 * Gives the registration screens one shared set of palette-dependent styles. The wizard lays a
 * floating bar over its scroll content, and the success screen reuses the screen, centring and
 * footer button styles. Components call the exported function with the current palette while
 * rendering.
 */
import { StyleSheet } from 'react-native';
import { ms, paletteStyles, s, vs } from '#/core/theme';

/**
 * SelectionModal multiplies this by the number of options to size its sheet, so row and sheet
 * height must change together through this constant. The divider's border falls inside the height.
 */
export const optionHeight = 48;

/**
 * The bar overlaps the content: `box-none` lets touches beside the back button reach the scroll
 * view, and the 52 of top padding keeps the title clear of the 48 high button.
 */
export const creatorRegistrationStyles = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.primaryBackground },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: s(32) },
  centredText: { textAlign: 'center' },
  loader: { backgroundColor: palette.transparent },
  content: { paddingTop: 52, paddingBottom: vs(32) },

  bar: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  barFill: { ...StyleSheet.absoluteFill, backgroundColor: palette.primaryBackground, pointerEvents: 'none' },
  back: { width: 48, height: 48, marginLeft: s(4), alignItems: 'center', justifyContent: 'center' },
  banner: { marginTop: vs(2), backgroundColor: palette.transparent },
  bannerText: { color: palette.primaryText, fontSize: ms(12), textTransform: 'none' },
  tracker: { marginTop: vs(24), marginBottom: vs(32) },

  heading: { marginTop: vs(12), marginBottom: vs(4), marginHorizontal: s(16) },
  pair: { flexDirection: 'row', gap: s(8), paddingHorizontal: s(16) },
  half: { flex: 1, width: 'auto', paddingHorizontal: 0 },
  fieldError: { marginHorizontal: s(16), color: palette.tertiaryColor },
  submitError: {
    marginHorizontal: s(16),
    marginTop: vs(8),
    textAlign: 'center',
    color: palette.tertiaryColor,
  },
  buttons: { flexDirection: 'row', gap: s(8), paddingHorizontal: s(16), paddingVertical: vs(12) },
  button: { flex: 1, minHeight: 48, paddingVertical: 0 },

  options: { alignSelf: 'stretch', paddingHorizontal: s(16) },
  optionsTitle: { marginVertical: 12, textAlign: 'center' },
  option: { flexDirection: 'row', alignItems: 'center', gap: s(12), height: optionHeight },
  divided: { borderTopWidth: 1, borderTopColor: palette.dividerColor },

  successText: { marginTop: vs(8), marginBottom: vs(32) },
}));
