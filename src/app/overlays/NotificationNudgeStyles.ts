/*
 * Styles the nudge as a black page: the middle part takes the free height, which keeps the last
 * two buttons at the bottom, and the picture may shrink on short screens.
 */
import { paletteStyles, s, vs } from '#/core/theme';

export const NotificationNudgeStyles = paletteStyles((palette) => ({
  container: { paddingHorizontal: s(24), paddingVertical: vs(32), backgroundColor: palette.black },
  close: { alignSelf: 'flex-end' },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: vs(12), paddingVertical: vs(8) },
  picture: { flexShrink: 1, marginBottom: vs(12), backgroundColor: palette.black, overflow: 'hidden' },
  text: { textAlign: 'center', color: palette.white },
  enable: { alignSelf: 'stretch' },
  notNow: { alignSelf: 'center', marginTop: vs(20) },
}));
