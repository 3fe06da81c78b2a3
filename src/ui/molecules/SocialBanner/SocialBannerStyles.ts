/*
 * Styles of the strip and its texts. Overflow is hidden because texts slide in from below and the
 * marquee is moved sideways beyond the strip's edges.
 */
import { fonts, ms, paletteStyles, s, vs } from '#/core/theme';

export const SocialBannerStyles = paletteStyles((palette) => ({
  container: {
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.socialBannerBg,
    overflow: 'hidden',
  },
  height: { minHeight: vs(25) },
  fullWidth: { width: '100%' },
  text: {
    color: palette.white,
    fontSize: ms(11),
    fontFamily: fonts.light,
    lineHeight: vs(18),
    textTransform: 'uppercase',
  },
  centred: { textAlign: 'center', paddingHorizontal: s(16) },
}));
