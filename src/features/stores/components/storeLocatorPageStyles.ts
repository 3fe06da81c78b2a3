import { fonts, ms, paletteStyles, s, vs } from '#/core/theme';

const row = { flexDirection: 'row', alignItems: 'center' } as const;

export const storeLocatorPageStyles = paletteStyles((palette) => ({
  page: { flex: 1, backgroundColor: palette.primaryBackground },
  fill: { flex: 1 },

  top: { padding: s(16) },
  heading: { padding: s(16), backgroundColor: palette.secondaryBackground },
  centred: { textAlign: 'center' },
  count: { color: palette.tertiaryColor },

  searchBar: {
    ...row,
    marginHorizontal: s(16),
    marginBottom: vs(8),
    borderWidth: 1,
    borderColor: palette.borderColor,
  },
  input: {
    flex: 1,
    minWidth: 0,
    height: 44,
    paddingHorizontal: s(12),
    color: palette.primaryText,
    fontFamily: fonts.regular,
    fontSize: ms(14),
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  searchButton: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },

  cities: { gap: vs(16) },
  city: { gap: vs(8) },
  card: {
    gap: vs(4),
    paddingTop: s(12),
    paddingHorizontal: s(12),
    borderWidth: 1,
    borderColor: palette.dividerColor,
  },
  links: { ...row, flexWrap: 'wrap', justifyContent: 'space-between', minHeight: s(8) },
  link: { ...row, gap: s(6), minHeight: 44 },
  linkText: { textDecorationLine: 'underline' },

  row: {
    ...row,
    justifyContent: 'space-between',
    minHeight: 52,
    paddingHorizontal: s(16),
    borderBottomWidth: vs(0.5),
    borderBottomColor: palette.dividerColor,
  },
}));
