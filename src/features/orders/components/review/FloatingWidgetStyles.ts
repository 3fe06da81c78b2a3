import { paletteStyles, s, tabBarHeight, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

const phonePageHeight = 50;
/** Grows with the picture and the stars on a tablet. */
export const pageSize = { width: screenWidth - s(48), height: Math.max(phonePageHeight, s(40)) };

const cardHeight = vs(82) + pageSize.height - phonePageHeight;
/** From the bottom of the screen. */
export const cardTop = tabBarHeight + cardHeight;

// The card is sand in both display modes, so its ink is always dark.
export const FloatingWidgetStyles = paletteStyles((palette) => ({
  card: {
    position: 'absolute',
    right: 0,
    bottom: tabBarHeight,
    left: 0,
    minHeight: cardHeight,
    justifyContent: 'center',
    paddingVertical: vs(6),
    backgroundColor: palette.sand,
    boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.12)',
  },
  heading: { marginLeft: s(16), color: palette.black },
  row: { flexDirection: 'row', alignItems: 'center', gap: s(8) },
  page: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: s(16), paddingLeft: s(16) },
  details: { flex: 1 },
  /** The stars' touch area reaches up behind the title. */
  title: { marginBottom: -9, paddingTop: 4, color: palette.black },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: s(8) },
  dot: { width: s(6), height: s(6), borderRadius: s(3), backgroundColor: palette.iconDisabledColor },
  currentDot: { backgroundColor: palette.black },
}));
