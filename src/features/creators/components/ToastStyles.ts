/*
 * Styles the toast that confirms an application: a dimmed overlay, a centred white card and its
 * texts.
 */
import { ms, paletteStyles, s, vs } from '#/core/theme';

/**
 * `SuccessToast` hands this whole object to `ConfettiCard` and uses only `title` and `description`
 * itself, so the other key names belong to what that card is given.
 */
export const ToastStyles = paletteStyles((palette) => ({
  overlay: { backgroundColor: palette.transparent60 },
  centred: { flex: 1, justifyContent: 'center', paddingHorizontal: s(40) },
  card: {
    gap: vs(8),
    paddingHorizontal: s(24),
    paddingVertical: vs(28),
    borderRadius: ms(16),
    backgroundColor: palette.white,
  },
  title: { color: palette.brandPurple, textAlign: 'center' },
  description: { color: palette.black, textAlign: 'center' },
}));
