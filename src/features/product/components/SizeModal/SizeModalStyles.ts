import { paletteStyles, s, vs } from '#/core/theme';

const line = 0.5;

export const SizeModalStyles = paletteStyles((palette) => ({
  title: { textAlign: 'center', marginBottom: vs(12) },
  quiet: { color: palette.grey },

  // Nothing to show yet
  message: {
    flex: 1,
    minHeight: vs(120),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: s(24),
  },
  messageText: { textAlign: 'center' },

  // Sizes
  subtitle: { textAlign: 'center', marginTop: -vs(6), marginBottom: vs(10) },
  cells: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: {
    width: '50%',
    height: Math.max(vs(40), 44),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(6),
    borderBottomWidth: line,
    borderColor: palette.borderColor,
  },
  firstRow: { borderTopWidth: line },
  leftCell: { borderRightWidth: line },
  soldOut: { textDecorationLine: 'line-through', opacity: 0.6 },
  left: { color: palette.tertiaryColor },

  // Chart
  chart: { flex: 1 },
  tabs: { flexDirection: 'row', justifyContent: 'center', gap: s(24), marginBottom: vs(6) },
  tab: { minHeight: 44, minWidth: 44, alignItems: 'center', justifyContent: 'center' },
  table: { flexDirection: 'row', marginHorizontal: s(12) },
  chartCell: { height: vs(28), alignItems: 'center', justifyContent: 'center' },
  valueCell: { borderTopWidth: line, borderColor: palette.borderColor },
  heading: { textAlign: 'center', textTransform: 'capitalize' },
  value: { textAlign: 'center' },
  unit: { position: 'absolute', left: s(16), bottom: vs(16), color: palette.grey },

  // How to measure
  pictures: { flex: 1, minHeight: vs(200), marginHorizontal: s(10) },
  enlarge: { position: 'absolute', top: vs(8), right: s(8) },
  zoom: { flex: 1, backgroundColor: palette.black, justifyContent: 'center' },
  closeZoom: { position: 'absolute', top: vs(36), left: s(16), zIndex: 1 },
  zoomed: { backgroundColor: palette.black },
}));
