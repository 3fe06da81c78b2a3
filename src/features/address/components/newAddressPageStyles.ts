import { fonts, paletteStyles, s, vs } from '#/core/theme';

const row = { flexDirection: 'row', alignItems: 'center' } as const;
const overMap = { position: 'absolute', left: 0, right: 0, alignItems: 'center' } as const;

export const newAddressPageStyles = paletteStyles((palette) => ({
  page: { flex: 1, backgroundColor: palette.primaryBackground },
  fill: { flex: 1 },
  centred: { textAlign: 'center' },
  quiet: { color: palette.grey },
  problem: { flex: 1, color: palette.tertiaryColor },

  header: { ...row, paddingRight: s(16), paddingVertical: vs(6) },
  back: { width: s(48), height: 44, alignItems: 'center', justifyContent: 'center' },
  searchBox: {
    ...row,
    gap: s(10),
    height: 44,
    paddingHorizontal: s(12),
    borderWidth: 1,
    borderColor: palette.borderColor,
  },

  map: { height: vs(400), justifyContent: 'center', backgroundColor: palette.secondaryBackground },
  pin: { ...overMap, top: 0, bottom: 0, justifyContent: 'center', pointerEvents: 'none' },
  locateRow: { ...overMap, bottom: vs(12), pointerEvents: 'box-none' },
  locate: {
    ...row,
    gap: s(8),
    minHeight: 44,
    paddingHorizontal: s(14),
    backgroundColor: palette.primaryBackground,
    boxShadow: '0 1px 4px rgba(0,0,0,0.27)',
  },

  summary: { gap: vs(4), paddingHorizontal: s(16), paddingVertical: vs(10) },
  addressRow: { ...row, gap: s(10), minHeight: 44 },
  retry: { justifyContent: 'center', minHeight: 44, paddingLeft: s(8) },

  noLocation: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: vs(10),
    paddingHorizontal: s(32),
  },
  buttons: { gap: vs(10), padding: s(16) },
  buttonIcon: { marginRight: s(8) },

  sheetBar: { marginHorizontal: s(16), marginBottom: vs(8) },
  sheetInput: {
    flex: 1,
    height: '100%',
    minWidth: 0,
    padding: 0,
    fontSize: s(14),
    fontFamily: fonts.light,
    color: palette.primaryText,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  sheetNote: { paddingHorizontal: s(16), paddingVertical: vs(8) },
  result: {
    ...row,
    gap: s(12),
    minHeight: 48,
    marginHorizontal: s(16),
    paddingVertical: vs(10),
    borderBottomWidth: 1,
    borderColor: palette.dividerColor,
  },
  noResults: { alignItems: 'center', gap: vs(8), paddingTop: vs(48) },
}));
