/*
 * Builds one style sheet from a palette for the delivery panel and the parts it is made of. Each
 * component calls it with its current palette, so colours follow the theme while sizes come from
 * the scaling helpers.
 */
import { fonts, ms, paletteStyles, s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

/**
 * `dividerLine.width` must stay a number, as the panel passes it to an SVG icon: a screen 390 wide
 * gives 390 / 2 - 40 = 155 per line, leaving 80 for the word between them and the gaps. The
 * `Math.max` calls are lower limits, so scaling down never makes the pincode row less than 44
 * high.
 */
export const DeliveryCheckerStyles = paletteStyles((palette) => ({
  content: { paddingBottom: vs(24) },

  // Location strip
  location: { flexDirection: 'row', alignItems: 'center', gap: s(12), paddingVertical: vs(8) },
  locationText: { flex: 1 },
  locationButton: { paddingVertical: vs(8), paddingHorizontal: s(12), minHeight: 44 },

  divider: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(8),
    marginVertical: vs(8),
    overflow: 'hidden',
  },
  dividerLine: { width: screenWidth / 2 - 40 },

  // Pincode
  title: { marginBottom: vs(8) },
  pincode: {
    flexDirection: 'row',
    alignItems: 'center',
    height: Math.max(44, vs(44)),
    borderWidth: 1,
    borderColor: palette.borderColor,
  },
  pincodeInUse: { borderColor: palette.primaryText },
  field: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    paddingHorizontal: s(12),
    paddingVertical: 0,
    fontSize: ms(14),
    fontFamily: fonts.regular,
    letterSpacing: 1,
    color: palette.primaryText,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  placeholder: { flex: 1, paddingHorizontal: s(12), color: palette.descriptionText },
  apply: { height: '100%', minWidth: Math.max(72, s(50)), alignItems: 'center', justifyContent: 'center' },
  error: { marginTop: vs(6), color: palette.tertiaryColor },

  // Saved addresses
  addressTitle: { marginTop: vs(20), marginBottom: vs(4) },
  address: {
    flexDirection: 'row',
    gap: s(12),
    paddingVertical: vs(12),
    borderBottomWidth: 1,
    borderColor: palette.dividerColor,
  },
  addressText: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'center', gap: s(8) },
  nameText: { flexShrink: 1 },
  tag: {
    paddingHorizontal: s(6),
    backgroundColor: palette.secondaryBackground,
  },
}));
