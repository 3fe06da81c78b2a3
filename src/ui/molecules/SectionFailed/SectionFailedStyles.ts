/*
 * Styles of the retry prompt; the button's minimum height is fixed rather than scaled.
 */
import { paletteStyles, s, vs } from '#/core/theme';

export const SectionFailedStyles = paletteStyles(() => ({
  container: { alignItems: 'center', justifyContent: 'center', paddingVertical: vs(24) },
  button: { minHeight: 44, paddingHorizontal: s(16) },
  icon: { marginLeft: s(6) },
}));
