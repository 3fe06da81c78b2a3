/*
 * Styles of the shop's card rows, with the sizes the list calculates with.
 */
import { StyleSheet } from 'react-native';
import { paletteStyles, s, vs } from '#/core/theme';

export const pictureSize = vs(76);
/**
 * React Native counts the border within `height`, so adding it leaves the picture its full size.
 */
export const rowHeight = pictureSize + StyleSheet.hairlineWidth;

export const CardItemsStyles = paletteStyles((palette) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(20),
    height: rowHeight,
    paddingRight: s(16),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: palette.borderColor,
  },
  category: { flex: 1 },
}));
