/*
 * Holds the styles shared by the review list, its rows and heads, the rating badge and the photo
 * viewer. They are built from the palette, so components call the function with the current one.
 */
import { StyleSheet } from 'react-native';
import { ms, paletteStyles, s, vs } from '#/core/theme';

/**
 * Some entries depend on each other. In head, the name shrinks and takes at most half the width,
 * which leaves room for the verified label, and the automatic left margin of helpful pushes the
 * button to the far end. The light badge styles are applied after the normal ones and override
 * just their colors. The viewer is black in both themes because the white close icon and overlay
 * text rely on it.
 */
export const reviewsPageStyles = paletteStyles((palette) => ({
  page: { flex: 1, backgroundColor: palette.primaryBackground },
  content: { paddingHorizontal: s(16), paddingTop: vs(4), paddingBottom: vs(32), gap: vs(8) },
  embedded: { gap: vs(8) },

  strip: { gap: vs(8), marginBottom: vs(8) },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: s(5) },
  tile: { backgroundColor: palette.loadingBackgroundColor },
  more: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.transparent60,
  },
  moreText: { color: palette.white },
  mark: { flexDirection: 'row', alignItems: 'center', gap: s(8) },
  markName: { width: s(80), textTransform: 'capitalize' },

  review: {
    gap: vs(4),
    paddingBottom: vs(12),
    marginBottom: vs(8),
    borderBottomWidth: 0.5,
    borderColor: palette.borderColor,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: s(6), minHeight: vs(32) },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(2),
    paddingHorizontal: s(5),
    paddingVertical: vs(2),
    borderRadius: ms(3),
    backgroundColor: palette.ratingStarBackground,
  },
  badgeText: { color: palette.buttonTitle },
  /** On a photo, in both display modes. */
  lightBadge: { backgroundColor: palette.white },
  lightBadgeText: { color: palette.black },
  name: { flexShrink: 1, maxWidth: '50%', textTransform: 'capitalize' },
  verified: { color: palette.tertiaryColor },
  helpful: { flexDirection: 'row', alignItems: 'center', gap: s(6), marginLeft: 'auto' },

  viewer: { flex: 1, backgroundColor: palette.black },
  close: { position: 'absolute', top: vs(50), right: s(20) },
}));
