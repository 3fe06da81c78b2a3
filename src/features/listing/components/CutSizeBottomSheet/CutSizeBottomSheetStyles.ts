import { paletteStyles, vs } from '#/core/theme';

export const CutSizeBottomSheetStyles = paletteStyles(() => ({
  content: { paddingBottom: vs(12) },
  title: { textAlign: 'center', marginTop: vs(18), marginBottom: vs(6) },
  section: { textAlign: 'center', marginTop: vs(12), marginBottom: vs(10) },
}));
