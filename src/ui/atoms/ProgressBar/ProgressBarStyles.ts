import { ms, paletteStyles, s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

export const clubTrackWidth = screenWidth - s(56);
export const payLaterTrackWidth = screenWidth / 1.5;
export const checkoutTrackWidth = screenWidth / 3.5;
export const carouselTrackWidth = s(36);

export const ProgressBarStyles = paletteStyles((palette) => ({
  club: {
    height: vs(5),
    width: clubTrackWidth,
    backgroundColor: palette.black,
    borderWidth: ms(0.5),
    borderColor: palette.white,
    overflow: 'hidden',
  },
  clubBar: { height: vs(4), backgroundColor: palette.white },
  payLater: {
    height: vs(5),
    width: payLaterTrackWidth,
    backgroundColor: palette.primaryBackground,
    borderWidth: ms(0.5),
    borderColor: palette.primaryText,
    overflow: 'hidden',
  },
  payLaterBar: { height: vs(5), backgroundColor: palette.primaryText },
  checkout: {
    height: vs(1),
    width: checkoutTrackWidth,
    backgroundColor: palette.progressBarBg,
    borderRadius: ms(10),
    overflow: 'hidden',
  },
  checkoutBar: { height: vs(1), backgroundColor: palette.primaryText, borderRadius: ms(10) },
  carousel: {
    height: vs(3),
    width: carouselTrackWidth,
    marginHorizontal: s(4),
    backgroundColor: palette.progressBarBg,
    borderRadius: ms(10),
    overflow: 'hidden',
  },
  /** White in both themes because it is rendered over images. */
  carouselBar: { height: vs(3), backgroundColor: palette.white, borderRadius: ms(10) },
}));
