import { paletteStyles, s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

const gap = s(4);

export const CategoryNavStyles = paletteStyles((palette) => ({
  title: { textAlign: 'center', marginVertical: vs(16) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap },
  card: { width: (screenWidth - 2 * gap) / 3, height: vs(160), justifyContent: 'flex-end' },
  shade: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    backgroundColor: palette.transparent30,
  },
  name: { color: palette.white, textAlign: 'center', paddingBottom: vs(10), paddingHorizontal: s(4) },
}));
