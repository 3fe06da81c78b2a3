import { paletteStyles, s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

const sizesInRow = 5;
const gap = s(8);
const side = s(16);

export const SizesStyles = paletteStyles((palette) => ({
  section: { paddingTop: vs(10), paddingBottom: vs(12) },
  titleRow: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  chartLink: {
    position: 'absolute',
    right: side,
    minHeight: 44,
    justifyContent: 'center',
    paddingLeft: s(12),
  },
  link: { textDecorationLine: 'underline' },

  grid: { flexDirection: 'row', flexWrap: 'wrap', gap, marginHorizontal: side, rowGap: 0 },
  place: { width: Math.floor((screenWidth - 2 * side - (sizesInRow - 1) * gap) / sizesInRow) },
  size: {
    height: Math.max(44, vs(42)),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(3),
    borderWidth: 1,
    borderColor: palette.primaryTabIcon,
  },
  chosen: { backgroundColor: palette.primaryTabIcon },
  chosenLabel: { color: palette.buttonTitle },
  unavailable: { borderWidth: 0.3, opacity: 0.6 },
  struck: { textDecorationLine: 'line-through' },
  /** Fixed height, so that the low-stock note does not shift the layout. */
  left: { height: vs(16), textAlign: 'center', color: palette.tertiaryColor },

  delivery: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(6),
    minHeight: 44,
    marginHorizontal: side,
  },
  addedDelivery: { flexShrink: 1, justifyContent: 'flex-start', marginHorizontal: 0, maxWidth: s(220) },
  line: { flexShrink: 1, textAlign: 'center' },
  addedLine: { flexShrink: 1 },

  notifyRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  quickStrip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(6),
    marginTop: vs(4),
    marginHorizontal: side,
    paddingVertical: vs(8),
    paddingHorizontal: s(8),
    backgroundColor: palette.sand,
  },
  onSand: { color: palette.black, flexShrink: 1 },
}));
