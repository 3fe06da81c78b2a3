/*
 * Holds the sizes and styles shared by the landing page, its carousel and the result pages.
 * Components call creatorLandingPageStyles with the current palette to get their styles. The card
 * sizes are exported as well because TabCarousel converts between scroll offsets and card indexes,
 * which works only while a card and its margin together fill exactly one cardStride.
 */
import { paletteStyles, s, vs } from '#/core/theme';

/** From one how-it-works card to the next. */
export const cardStride = vs(210);
/**
 * Taken out of the stride, not added to it: at a scale of 1 the image is 210 - 12 = 198 wide, and
 * the margin brings the card back to 210.
 */
const cardGap = s(12);
export const cardImage = { width: cardStride - cardGap, height: vs(250) };

/**
 * The row of cards has less padding on the right than on the left because the last card brings its
 * own margin: 4 + 12 matches the 16 on the left.
 */
export const creatorLandingPageStyles = paletteStyles((palette) => ({
  screen: { flex: 1, backgroundColor: palette.black },
  page: { paddingBottom: vs(48) },
  text: { color: palette.white },
  centred: { color: palette.white, textAlign: 'center' },
  image: { backgroundColor: palette.fadeGrey },
  button: { minHeight: 48, margin: s(16) },
  retry: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: s(8) },
  retryButton: { minHeight: 44, paddingHorizontal: s(28) },

  result: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: vs(12), paddingHorizontal: s(28) },
  /** The drawing has dark outlines. */
  illustration: { marginBottom: vs(16), padding: 24, borderRadius: 120, backgroundColor: palette.white },

  textBox: { alignItems: 'center', justifyContent: 'center' },
  headline: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: s(8),
    marginTop: vs(48),
    paddingHorizontal: s(32),
  },
  pill: { paddingHorizontal: s(14), paddingVertical: vs(2), borderRadius: s(24) },
  lead: {
    marginTop: vs(10),
    marginBottom: vs(20),
    marginHorizontal: s(28),
    color: palette.white,
    textAlign: 'center',
  },

  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: s(10), paddingHorizontal: s(16) },
  tile: {
    flexBasis: '40%',
    flexGrow: 1,
    padding: s(14),
    borderRadius: s(12),
    backgroundColor: palette.fadeGrey,
  },
  tileTitle: { marginTop: vs(12), marginBottom: vs(2) },

  rule: { flexDirection: 'row', gap: s(14), marginHorizontal: s(32), marginBottom: vs(18) },
  bullet: { width: 4, borderRadius: 2 },
  ruleLines: { flex: 1 },

  tabs: { flexDirection: 'row', gap: s(8), marginBottom: vs(14), paddingHorizontal: s(16) },
  tab: { flex: 1, minHeight: 44, justifyContent: 'center' },
  tabBox: { height: 36, borderRadius: 18 },
  cards: { paddingLeft: s(16), paddingRight: s(4) },
  card: { width: cardImage.width, marginRight: cardGap, borderRadius: s(12), overflow: 'hidden' },
  caption: { flexGrow: 1, minHeight: vs(56), paddingHorizontal: s(10), paddingVertical: vs(8) },

  faq: { borderBottomColor: palette.charcoalBlack },
}));
