/*
 * Styles for the area list and its Submit button. The button is positioned absolutely over the
 * container's bottom edge, so its height and offset have to fit within the bottom padding of
 * `list`.
 */
import { paletteStyles, s, vs } from '#/core/theme';

export const AreaSelectionStyles = paletteStyles((palette) => ({
  container: { flex: 1 },
  /** The button must not cover the last row. */
  list: { paddingBottom: vs(90) },
  title: { textAlign: 'center', marginBottom: vs(4) },
  area: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(8),
    minHeight: 48,
    paddingHorizontal: s(16),
    borderBottomWidth: 1,
    borderColor: palette.dividerColor,
  },
  areaText: { flex: 1 },
  none: { textAlign: 'center', marginTop: vs(24) },
  button: { position: 'absolute', left: s(16), right: s(16), bottom: vs(16) },
}));
