/*
 * Lays out an Instagram prompt: a centred column holding a row and an underlined handle.
 */
import { paletteStyles, s, vs } from '#/core/theme';

/**
 * Takes no palette, as no colour is set here.
 */
export const creatorsFollowInstagramStyles = paletteStyles(() => ({
  prompt: { alignSelf: 'center', alignItems: 'center', gap: vs(4), paddingVertical: vs(8) },
  row: { flexDirection: 'row', alignItems: 'center', gap: s(8) },
  handle: { textDecorationLine: 'underline' },
}));
