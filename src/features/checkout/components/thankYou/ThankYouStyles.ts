/*
 * Styles a page with a tall header, cards that begin on top of its lower edge, and a bar with a
 * line above it. Colours come mostly from the palette.
 */
import { StyleSheet } from 'react-native';
import { paletteStyles, s, themes, vs } from '#/core/theme';
import { screenHeight } from '#/core/vocabulary';

export const thumbnailSide = s(58);
/**
 * A fraction of the screen: at a height of 850 it is 500, against about 447 for the plain header.
 */
export const clubHeaderHeight = screenHeight / 1.7;
/** The gold of the club's artwork. */
export const clubGold = '#B8975A';

/** How far the first card reaches into the header. */
const overlap = vs(48);

/**
 * The header's negative margin undoes the list's gap and then pulls the first card up by
 * `overlap`: with scaled values of 48 and 12 it is -60, of which 12 cancel the gap. The equal
 * bottom padding keeps centred content out of the covered strip. `knowMore` is 44 high, but its
 * margins of -12 leave it 20 in the row. `card` compares palettes by identity, so its dark
 * background needs the very object in `themes.dark`.
 */
export const thankYouPageStyles = paletteStyles((palette) => ({
  page: { flex: 1, backgroundColor: palette.primaryBackground },
  list: { paddingBottom: vs(16), gap: vs(12) },
  header: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: overlap,
    marginBottom: -overlap - vs(12),
  },
  plainHeader: { height: screenHeight / 1.9, backgroundColor: palette.cartQueltoXBackground },
  clubHeader: { height: clubHeaderHeight, gap: vs(20), backgroundColor: palette.fadeGrey },
  clubBackground: StyleSheet.absoluteFill,
  hidden: { opacity: 0 },
  placed: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.primaryBackground,
  },
  card: {
    marginHorizontal: s(16),
    padding: s(16),
    gap: vs(4),
    borderRadius: s(12),
    borderWidth: 1,
    borderColor: palette.fadeShadowBorder,
    backgroundColor: palette === themes.dark ? palette.fadeGrey : palette.primaryBackground,
  },
  cream: { backgroundColor: palette.cartQueltoXBackground },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  knowMore: { height: 44, marginVertical: -12, justifyContent: 'center' },
  link: { color: palette.tertiaryColor, textDecorationLine: 'underline' },
  highlight: { color: palette.tertiaryColor },
  arrival: { color: palette.green },
  onDark: { color: palette.white, textAlign: 'center' },
  onLight: { color: palette.black },
  items: { marginTop: vs(8) },
  thumbnails: { gap: s(8), paddingTop: vs(4) },
  thumbnail: {
    width: thumbnailSide,
    height: thumbnailSide,
    borderRadius: vs(14),
    overflow: 'hidden',
    backgroundColor: '#E0E0DE',
  },
  soldOut: { ...StyleSheet.absoluteFill, justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.70)' },
  cancelled: { alignItems: 'center', gap: vs(8), paddingTop: vs(96), paddingBottom: vs(32) },
  ratingCard: { alignItems: 'center' },
  centred: { textAlign: 'center' },
  continue: { height: vs(54), margin: 0, paddingVertical: 0 },
  bar: {
    paddingHorizontal: s(16),
    paddingVertical: vs(12),
    borderTopWidth: 1,
    borderColor: palette.dividerColor,
  },
}));
