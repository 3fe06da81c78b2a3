import { paletteStyles, s, vs } from '#/core/theme';

/** Maximum upward overdrag. */
export const CLAMP = vs(20);

export const AnimatedBottomSheetStyles = paletteStyles((palette) => ({
  backdrop: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 1,
    backgroundColor: palette.modalBg,
  },
  /** Extends below the screen edge, so that an upward overdrag shows no gap. */
  view: {
    position: 'absolute',
    zIndex: 1,
    width: '100%',
    maxHeight: '100%',
    bottom: -1.1 * CLAMP,
    paddingBottom: 1.1 * CLAMP,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  childView: { flex: 1, backgroundColor: palette.primaryBackground },
  grabberContainer: { alignItems: 'center', paddingBottom: vs(10) },
  grabber: {
    width: s(34),
    height: vs(4),
    marginTop: vs(6),
    borderRadius: vs(2),
    backgroundColor: palette.primaryTabIcon,
  },
  headerGrabber: { paddingBottom: vs(6) },
}));
