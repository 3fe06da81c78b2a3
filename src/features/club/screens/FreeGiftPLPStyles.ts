/*
 * Styles the gift screen; `busy` is stretched over the whole container while a gift is being
 * added.
 */
import { StyleSheet } from 'react-native';
import { paletteStyles } from '#/core/theme';

export const FreeGiftPLPStyles = paletteStyles((palette) => ({
  container: { flex: 1, backgroundColor: palette.primaryBackground },
  busy: { ...StyleSheet.absoluteFill, justifyContent: 'center', backgroundColor: palette.transparent35 },
}));
