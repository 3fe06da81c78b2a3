import { paletteStyles, s, tabBarHeight, vs } from '#/core/theme';
import { isIos } from '#/core/vocabulary';

export const TabBarStyles = paletteStyles((palette) => ({
  bar: { height: tabBarHeight, backgroundColor: palette.primaryBackground, borderTopWidth: 0 },
  hidden: { display: 'none' },
  button: { flex: 1, alignItems: 'center', paddingTop: vs(isIos ? 16 : 10), height: vs(50) },
  /** The margin centres the tooltip's arrow on the icon. */
  hint: { marginRight: -s(18) },
  pressed: { opacity: 0.5 },
}));
