import { paletteStyles, s, vs } from '#/core/theme';

export const BottomSheetStyles = paletteStyles((palette) => ({
  container: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    backgroundColor: palette.primaryBackground,
  },
  scrollContainer: { flex: 1 },
  headerContainer: { marginBottom: vs(16) },
  grabber: {
    alignSelf: 'center',
    width: s(34),
    height: vs(4),
    marginTop: vs(4),
    borderRadius: vs(2),
    backgroundColor: palette.primaryText,
  },
}));
