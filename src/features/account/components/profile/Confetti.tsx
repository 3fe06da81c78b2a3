import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { usePalette } from '#/core/store';

const goldenAngle = 2.39996;

/** Spread evenly over a disc 480 points wide. */
const pieces = Array.from({ length: 44 }, (_, id) => {
  const reach = 240 * Math.sqrt((id + 6) / 50);
  return { id, x: Math.cos(id * goldenAngle) * reach, y: Math.sin(id * goldenAngle) * reach * 0.7 - 80 };
});

const at = (x: number, y: number, turn: number) => [
  { translateX: x },
  { translateY: y },
  { rotate: `${turn}deg` },
];

/** Bursts once from the centre of its parent. */
export function Confetti() {
  const { tertiaryColor, yellow, lightGreen, blue, white } = usePalette();
  const colours = [tertiaryColor, yellow, lightGreen, blue, white];
  if (useReducedMotion()) return null;
  return (
    <View aria-hidden style={styles.layer}>
      {pieces.map(({ id, x, y }) => (
        <Animated.View
          key={id}
          style={{
            position: 'absolute',
            width: 6 + (id % 3) * 2,
            height: 12 - (id % 3) * 2,
            opacity: 0,
            backgroundColor: colours[id % colours.length],
            animationName: {
              from: { opacity: 1, transform: at(0, 0, 0) },
              '25%': { opacity: 1, transform: at(x, y, x * 2) },
              to: { opacity: 0, transform: at(x * 1.1, y + 200, x * 5) },
            },
            animationDuration: 2000 + (id % 7) * 150,
            animationTimingFunction: 'ease-out',
          }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
});
