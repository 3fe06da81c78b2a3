import { paletteStyles, s, vs } from '#/core/theme';

const refreshSize = Math.max(44, s(44));

export const ProfilePageStyles = paletteStyles((palette) => ({
  container: { flex: 1, backgroundColor: palette.primaryBackground },
  /** The last row can be scrolled clear of the refresh button. */
  content: { paddingBottom: refreshSize + vs(24) },
  rowTitle: { textTransform: 'uppercase' },
  refresh: {
    position: 'absolute',
    right: s(16),
    bottom: vs(16),
    width: refreshSize,
    height: refreshSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: refreshSize / 2,
    backgroundColor: palette.primaryText,
  },

  pill: {
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: s(14),
    borderWidth: 1,
    borderRadius: 22,
    borderColor: palette.white,
    backgroundColor: palette.transparent55,
  },
  pillText: { color: palette.white },
  video: { zIndex: 2, overflow: 'hidden', backgroundColor: palette.black },
  skip: { position: 'absolute', top: vs(52), right: s(16), minHeight: 44 },

  toastOverlay: { zIndex: 2, justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  close: { alignSelf: 'flex-end', marginRight: s(32), marginBottom: vs(10) },
  toast: { gap: vs(4), marginHorizontal: s(32), padding: s(20), backgroundColor: palette.sand },
  toastText: { textAlign: 'center', color: palette.black },
  accent: { textAlign: 'center', color: palette.mediumOrange },
  coins: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(8),
    marginTop: vs(10),
  },
  nudge: { gap: vs(10), marginTop: vs(16) },
}));
