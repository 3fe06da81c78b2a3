/*
 * Plays the burst with two nested views per dot: the outer one moves, the inner one scales and
 * fades. The keyframes are computed once from the animation's layers when the module loads, and
 * rendering only attaches them.
 */
import { View } from 'react-native';
import Animated, { type CSSAnimationKeyframes, cubicBezier } from 'react-native-reanimated';
import { LikeBurstAnimation } from '#/assets/animations/likeBurst';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { LikeBurstStyles } from './LikeBurstStyles';

const { layers, fr: rate, op: end, w: canvas } = LikeBurstAnimation;
const speed = 1.5;
/**
 * Pixels per canvas unit, fitting the canvas into the smaller of the two scaled lengths.
 */
const scale = Math.min(s(60), vs(60)) / canvas;
const timing = { animationTimingFunction: cubicBezier(0.333, 0, 0.667, 1) };

/** Converts a Lottie layer to CSS keyframes for position and for scale and opacity; offsets are 0 to 1. */
function keyframes({ ip, ks }: (typeof layers)[number]): CSSAnimationKeyframes[] {
  const at = (frame: number) => frame / end;
  // Positions count from the centre: on a canvas 100 wide, x = 50 gives no shift.
  const place = ([x, y]: number[]) => ({
    transform: [{ translateX: (x - canvas / 2) * scale }, { translateY: (y - canvas / 2) * scale }],
  });
  const size = ([percent]: number[]) => ({ transform: [{ scale: (percent / 100) * scale }] });
  // Relies on two keyframes per property, a start and an end.
  const [leave, arrive] = ks.p.k;
  const [full, small] = ks.s.k;
  const [seen, gone] = ks.o.k;
  // The stop 0.001 before `ip` keeps the dot invisible until then, so it appears at once instead
  // of fading in.
  return [
    {
      0: place(leave.s),
      [at(leave.t)]: { ...place(leave.s), ...timing },
      [at(arrive.t)]: place(arrive.s),
      1: place(arrive.s),
    },
    {
      0: { opacity: 0, ...size(full.s) },
      [at(ip) - 0.001]: { opacity: 0 },
      [at(ip)]: { opacity: 1, ...size(full.s), ...timing },
      [at(small.t)]: size(small.s),
      [at(seen.t)]: { opacity: 1, ...timing },
      [at(gone.t)]: { opacity: 0 },
      1: { opacity: 0, ...size(small.s) },
    },
  ];
}

const dots = layers.map(keyframes);

/**
 * Web version, using CSS animations because the Lottie web player would download code from a third-party URL.
 */
export function LikeBurst() {
  const styles = LikeBurstStyles(usePalette());
  // For example, 30 frames at 30 per second and speed 1.5 last about 667 ms. The fill mode "both"
  // holds the last keyframe, so the dots stay invisible afterwards.
  const once = { animationDuration: (end / rate / speed) * 1000, animationFillMode: 'both' } as const;
  return (
    <View style={styles.box}>
      {dots.map(([way, appearance], index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the dots never change
        <Animated.View key={index} style={[styles.way, { animationName: way, ...once }]}>
          <Animated.View style={[styles.dot, { animationName: appearance, ...once }]} />
        </Animated.View>
      ))}
    </View>
  );
}
