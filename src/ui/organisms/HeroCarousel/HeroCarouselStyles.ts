/*
 * Turns the palette into the styles shared by the hero carousel's parts. Components call the
 * factory during render with the result of `usePalette`, so colours follow the current palette.
 * Lengths mostly pass through the theme's scaling helpers, and several entries work only in
 * combination, such as `arrow` with `left` or `right`.
 */
import { StyleSheet } from 'react-native';
import { ms, paletteStyles, s, vs } from '#/core/theme';

/**
 * `upright` sets its own height because a transform does not change layout: the rotated progress
 * bar would otherwise reserve only its unrotated height in the column. `tallBar` is `vs(20)` high,
 * the same amount `PositionMarks` counts for the current mark.
 */
export const HeroCarouselStyles = paletteStyles((palette) => ({
  slide: { backgroundColor: palette.loadingBackgroundColor, overflow: 'hidden' },
  /** The ground on which styles are photographed, beside a picture that is narrower than the slide. */
  studio: { backgroundColor: '#ECEAE6' },
  photo: { backgroundColor: palette.transparent },
  layer: StyleSheet.absoluteFill,

  foot: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  marks: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: vs(24) },
  dot: {
    width: s(5),
    height: s(5),
    borderRadius: s(5),
    marginHorizontal: s(4),
    backgroundColor: palette.progressBarBg,
  },
  playMark: { marginHorizontal: s(4) },
  bar: {
    width: s(20),
    height: vs(3),
    marginHorizontal: s(4),
    borderRadius: ms(10),
    backgroundColor: palette.white,
  },

  column: { position: 'absolute', right: s(12), alignItems: 'center', justifyContent: 'space-between' },
  tallBar: { width: s(3), height: vs(20), borderRadius: ms(10), backgroundColor: palette.white },
  upright: { height: s(36), justifyContent: 'center', transform: [{ rotate: '90deg' }] },

  arrow: { position: 'absolute', top: '50%', marginTop: -22, padding: s(10) },
  left: { left: 0 },
  right: { right: 0 },

  timer: { width: s(100), backgroundColor: palette.white },
  labelledTimer: { width: s(110) },
  timerText: { color: palette.black },

  // Above the video's sound button; the preview card points at it.
  look: { position: 'absolute', right: s(16), bottom: vs(72) },
  lookPreview: { position: 'absolute', top: 0, left: 0, right: 0, bottom: vs(36) },
}));
