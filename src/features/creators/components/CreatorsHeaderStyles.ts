import { ms, paletteStyles, s, vs } from '#/core/theme';

const backWidth = s(56);

export const CreatorsHeaderStyles = paletteStyles((palette) => ({
  frame: { flex: 1, backgroundColor: palette.primaryBackground },
  header: { flexDirection: 'row', alignItems: 'center', minHeight: Math.max(44, vs(48)) },
  /** The chevron sits high in its icon box; the padding aligns it with the title. */
  back: {
    width: backWidth,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: vs(7),
  },
  title: { flex: 1, marginRight: backWidth, textAlign: 'center' },
  besideShop: { paddingHorizontal: s(44) },
  body: { flex: 1, backgroundColor: palette.secondaryBackground },
  shop: {
    position: 'absolute',
    right: s(16),
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(6),
    height: vs(30),
    paddingHorizontal: s(12),
    borderRadius: ms(16),
    backgroundColor: palette.primaryText,
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.2)',
  },
  shopText: { color: palette.primaryBackground },
}));
