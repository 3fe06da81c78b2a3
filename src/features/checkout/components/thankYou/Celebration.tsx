/*
 * Plays a burst of confetti, with a ticked disc popping up in the middle if a colour is given. One
 * shared value runs from 0 to 1, and every piece and the disc derive their motion from it, so they
 * stay in step.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';
import { usePalette } from '#/core/store';

type CelebrationProps = {
  size: number;
  /** The colour of a ticked disc in the middle. Without it there is only confetti. */
  tickColor?: string;
};

/**
 * Also sets the angle between neighbours: 360 / 18 is 20 degrees.
 */
const pieceCount = 18;

type PieceProps = { index: number; size: number; color: string; progress: SharedValue<number> };

function Piece({ index, size, color, progress }: PieceProps) {
  // Three distances in turn, 0.34, 0.41 and 0.48 of the size. At size 200 the pieces travel 68, 82
  // or 96, so their centres stay within the box.
  const reach = size * (0.34 + (index % 3) * 0.07);
  // The order of transforms matters: the first rotation turns the axes, so the shift leads
  // outwards, at 60 degrees for piece 3. The last one spins the piece in place. Opacity ends at 0,
  // so no confetti remains.
  const motion = useAnimatedStyle(() => ({
    opacity: interpolate(progress.value, [0, 0.2, 0.85, 1], [0, 1, 1, 0]),
    transform: [
      { rotate: `${(index * 360) / pieceCount}deg` },
      { translateY: -reach * progress.value },
      { rotate: `${index * 50 * progress.value}deg` },
    ],
  }));
  const shape = { width: size / 45, height: size / 22, borderRadius: size / 90, backgroundColor: color };
  return <Animated.View style={[styles.piece, shape, motion]} />;
}

/** Plays once when it mounts. Built from views: Lottie's browser player downloads itself from a public host. */
export function Celebration({ size, tickColor }: CelebrationProps) {
  const palette = usePalette();
  const colors = [palette.tertiaryColor, palette.yellow, palette.green, palette.blue];
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.value = withTiming(1, { duration: 1500, easing: Easing.out(Easing.cubic) });
  }, [progress]);
  // Overshoots to 1.12 and settles at 1. Because of the easing, progress 0.55 is reached after
  // about 0.35 of the 1.5 seconds.
  const pop = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(progress.value, [0, 0.55, 0.8, 1], [0, 1.12, 1, 1]) }],
  }));

  return (
    <View aria-hidden pointerEvents="none" style={[styles.box, { width: size, height: size }]}>
      {Array.from({ length: pieceCount }, (_, index) => index).map((index) => (
        <Piece
          key={index}
          index={index}
          size={size}
          color={colors[index % colors.length]}
          progress={progress}
        />
      ))}
      {!!tickColor && (
        <Animated.View style={pop}>
          <Svg width={size / 2} height={size / 2} viewBox="0 0 100 100">
            <Circle cx={50} cy={50} r={50} fill={tickColor} opacity={0.18} />
            <Circle cx={50} cy={50} r={39} fill={tickColor} />
            <Path
              d="M34 51l11 11 21-23"
              fill="none"
              stroke={palette.white}
              strokeWidth={6}
              strokeLinecap="round"
              strokeLinejoin="round"
            />
          </Svg>
        </Animated.View>
      )}
    </View>
  );
}

/**
 * `piece` has no offsets, so the box centres it and the burst starts in the middle.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  piece: { position: 'absolute' },
});
