import { fonts, ms, paletteStyles, s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

/** The back arrow sits high in its icon box; this offset aligns the rest of the row with it. */
const lift = vs(7);
/** Fixed, so that titles stand equally high whatever the size of the icons beside them. */
const sideHeight = vs(48);

export const NavHeaderStyles = paletteStyles((palette) => ({
  headerContainer: { backgroundColor: palette.primaryBackground },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', width: screenWidth },
  noControl: { cursor: 'auto' },
  left: { flex: 1, height: sideHeight, alignItems: 'flex-start', justifyContent: 'center' },
  middle: { flex: 2, alignItems: 'center', paddingBottom: lift },
  /** Leaves each side room for one icon or a short word, so that long titles stay on one line. */
  wideMiddle: { flex: 4 },
  right: {
    flex: 1,
    height: sideHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingBottom: lift,
  },
  /** Lets touches through to the header row. */
  untouchable: { pointerEvents: 'none' },
  icon: { paddingHorizontal: s(16), paddingVertical: vs(12) },
  headerTitle: { color: palette.primaryText, textAlign: 'center' },
  /** Matches the tint of a sheet's backdrop. */
  modalOverlay: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: screenWidth,
    backgroundColor: palette.modalHeaderOverlay,
  },
  textButton: { minHeight: 44, paddingHorizontal: s(12) },
  smallButton: {
    minWidth: s(60),
    height: vs(28),
    marginRight: s(16),
    paddingVertical: 0,
    paddingHorizontal: s(8),
    borderWidth: 0,
    borderRadius: s(4),
  },
  smallButtonTitle: { fontSize: s(10), fontFamily: fonts.semiBold },
  switcher: { flexDirection: 'row', gap: s(12) },
  segment: { minHeight: 44, justifyContent: 'center' },
  segmentTitle: {
    paddingBottom: vs(4),
    borderBottomWidth: s(2),
    borderBottomColor: palette.iconDisabledColor,
  },
  activeTitle: { borderBottomColor: palette.tertiaryColor },
  inactiveTitle: { color: palette.grey, fontSize: ms(14) },
}));
