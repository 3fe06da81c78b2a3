import { fonts, ms, paletteStyles, s, vs } from '#/core/theme';
import { isIos } from '#/core/vocabulary';

export const PLPBannerStyles = paletteStyles((palette) => ({
  /** The titles are white. */
  container: { backgroundColor: palette.black },
  /** Keeps a centred title readable on the light parts of the image. */
  shade: { position: 'absolute', backgroundColor: palette.transparent55 },
  centredTitle: {
    position: 'absolute',
    top: vs(isIos ? 55 : 30),
    left: 0,
    right: 0,
    textAlign: 'center',
    color: palette.white,
  },
  texts: { position: 'absolute', left: s(16), right: s(16), bottom: vs(46) },
  title: { color: palette.white },
  lines: { alignItems: 'flex-start', marginTop: vs(4), backgroundColor: palette.transparent },
  line: { color: palette.white, fontSize: ms(12), fontFamily: fonts.light, textTransform: 'none' },
  soundButton: { bottom: vs(32) },
  /** Makes the list below look like a sheet that overlaps the banner. */
  edge: {
    position: 'absolute',
    bottom: -vs(2),
    width: '100%',
    height: vs(30),
    alignItems: 'center',
    backgroundColor: palette.primaryBackground,
  },
  grabber: {
    width: s(34),
    height: vs(4),
    marginTop: vs(8),
    borderRadius: ms(6),
    backgroundColor: palette.primaryTabIcon,
  },
}));
