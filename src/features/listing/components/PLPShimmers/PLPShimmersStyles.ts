import { paletteStyles, s, vs } from '#/core/theme';

export const PLPShimmersStyles = paletteStyles((palette) => ({
  header: { backgroundColor: palette.primaryBackground },
  chips: { height: vs(56), justifyContent: 'center' },
  icons: { flexDirection: 'row', alignItems: 'center', height: vs(50), paddingHorizontal: s(16), gap: s(8) },
  filterIcon: { marginLeft: 'auto' },
}));
