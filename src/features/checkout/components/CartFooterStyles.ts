/*
 * Styles for the strip with the address and pay button at the foot of the bag and shipping pages;
 * `button` is used by `CheckoutButton`, the rest by `CartFooter`.
 */
import { paletteStyles, s, vs } from '#/core/theme';

/**
 * The 44 minimums on `change` are left unscaled, so the small underlined word keeps a comfortable
 * touch area on narrow screens.
 */
export const CartFooterStyles = paletteStyles((palette) => ({
  strip: {
    gap: vs(6),
    paddingHorizontal: s(16),
    paddingVertical: vs(10),
    backgroundColor: palette.primaryBackground,
    boxShadow: `0 -2px 6px ${palette.fadeShadowBorder}`,
  },
  addressRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  address: { flexShrink: 1, maxWidth: s(250) },
  change: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
  changeText: { textDecorationLine: 'underline' },
  button: { height: vs(54), paddingVertical: 0, overflow: 'hidden' },
}));
