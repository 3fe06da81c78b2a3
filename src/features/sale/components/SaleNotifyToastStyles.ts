/*
 * Styles of the reminder confirmation and the refusal toast. The backdrop fills its parent and
 * centres the card, whose badge sticks out above the top edge.
 */
import { StyleSheet } from 'react-native';
import { mvs, paletteStyles, s, vs } from '#/core/theme';

/**
 * The tallCard entry only overrides the height, so it has to follow card in a style list.
 */
export const SaleNotifyToastStyles = paletteStyles((palette) => ({
  backdrop: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.transparent60,
  },
  card: {
    width: mvs(252),
    height: vs(134),
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: vs(24),
    backgroundColor: palette.sand,
  },
  tallCard: { height: vs(150) },
  badge: { position: 'absolute', top: -vs(26), alignSelf: 'center' },
  text: { color: palette.black, textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', marginTop: vs(20) },
  /** Clear of the tab bar. */
  refusal: { bottom: vs(72) },
  timer: { width: 'auto', marginLeft: s(4), backgroundColor: palette.sand },
}));
