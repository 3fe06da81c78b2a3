import { paletteStyles, s, vs } from '#/core/theme';

/** How far a sheet can be pulled up beyond its place. */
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
  /** It reaches a little below the edge, so that no gap shows when it is pulled up. */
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
  /** On the backdrop, above the body. */
  headerGrabber: { paddingBottom: vs(6) },
}));
