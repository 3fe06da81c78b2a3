import { paletteStyles, s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

export const CollapsibleStyles = paletteStyles((palette) => ({
  section: { width: '100%', borderBottomWidth: vs(0.5), borderBottomColor: palette.dividerColor },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: s(8),
    paddingHorizontal: s(16),
    paddingVertical: vs(16),
    backgroundColor: palette.primaryBackground,
  },
  title: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  titleText: { flexShrink: 1 },
  fixedTitle: { maxWidth: screenWidth - s(50) },
  count: { marginLeft: s(6) },
  box: { marginHorizontal: s(16), overflow: 'hidden' },
  content: { paddingBottom: vs(16) },
  /** Absolute, so that it can be measured at full height while its container animates. */
  measured: { position: 'absolute', left: 0, right: 0 },
}));
