import { paletteStyles, s, vs } from '#/core/theme';

export const GigPLPStyles = paletteStyles((palette) => ({
  page: { flex: 1, backgroundColor: palette.primaryBackground },
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingLeft: s(16) },
  allowance: { flex: 1, paddingBottom: vs(6) },
  filter: { width: s(52), height: 44, alignItems: 'center', justifyContent: 'center' },
  grid: { flex: 1, overflow: 'hidden' },
  /** Lies over the grid, so that nothing moves under the finger. */
  limit: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingVertical: vs(10),
    paddingHorizontal: s(16),
    textAlign: 'center',
    color: palette.tertiaryColor,
    backgroundColor: palette.primaryBackground,
  },
  disabled: { opacity: 0.4 },
  confirmation: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: vs(8), padding: s(24) },
  centred: { textAlign: 'center' },
  description: { marginVertical: vs(12) },
}));
