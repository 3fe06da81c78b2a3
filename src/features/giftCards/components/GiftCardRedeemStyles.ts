/*
 * Styles shared by the redeem form, the sheet that leads to the web shop and a bordered strip with
 * a text and a button. They are built from the palette, so colours follow the theme.
 */
import { StyleSheet } from 'react-native';
import { mvs, paletteStyles, s, vs } from '#/core/theme';

/**
 * `error` has a minimum height so that the button below does not jump when a one-line message
 * appears. `overlay` fills its parent and has no `zIndex`, so it has to be rendered after what it
 * covers.
 */
export const GiftCardRedeemStyles = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.primaryBackground },
  heading: { marginTop: vs(12), textAlign: 'center' },
  /** Raised, so that the tooltip lies over the fields. */
  hint: { zIndex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  info: { width: 44, height: 44, paddingTop: s(4), alignItems: 'center', justifyContent: 'center' },
  tooltip: { width: s(200), borderRadius: mvs(8), borderTopRightRadius: 0 },
  footer: { gap: vs(4), paddingHorizontal: s(16), paddingBottom: vs(16) },
  error: { minHeight: vs(20), color: palette.tertiaryColor, textAlign: 'center' },
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },

  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: s(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: palette.borderColor,
  },
  stripText: { flex: 1 },
  stripButton: { minHeight: 44, paddingHorizontal: s(16) },
  stripAction: { textTransform: 'uppercase' },
  notice: { flex: 1, justifyContent: 'space-between', padding: s(16) },
  noticeText: { textAlign: 'center' },
}));
