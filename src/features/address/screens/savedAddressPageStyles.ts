import { paletteStyles, s, vs } from '#/core/theme';

export const savedAddressPageStyles = paletteStyles((palette) => ({
  page: { flex: 1, backgroundColor: palette.primaryBackground },
  content: { flexGrow: 1, paddingBottom: vs(16) },
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    marginHorizontal: s(16),
    borderBottomWidth: 1,
    borderColor: palette.borderColor,
  },
  loader: { flex: 1 },
  footer: {
    paddingHorizontal: s(16),
    paddingVertical: vs(10),
    boxShadow: `0 -2px 6px ${palette.fadeShadowBorder}`,
  },
}));
