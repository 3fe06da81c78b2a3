/*
 * Draws four bars that stretch and shrink out of step. The animation is declared in the style, so
 * no state or timer is needed here.
 */
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { usePalette } from '#/core/store';
import { SearchBarStyles } from './SearchBarStyles';

/**
 * Scaling leaves the layout alone: in a box 30 high, a bar is 18 high and swings between 4.5 and
 * 18.
 */
const beat = { from: { transform: [{ scaleY: 0.25 }] }, to: { transform: [{ scaleY: 1 }] } };
/**
 * Milliseconds before each bar starts. They also serve as React keys, so they must differ.
 */
const delays = [0, 240, 120, 360];

/** Animated bars shown during speech recognition. */
export function ListeningBars({ size, color }: { size: { height: number; width: number }; color: string }) {
  const styles = SearchBarStyles(usePalette());
  return (
    <View style={[styles.bars, size]}>
      {delays.map((animationDelay) => (
        <Animated.View
          key={animationDelay}
          style={{
            height: size.height * 0.6,
            width: size.width * 0.1,
            borderRadius: size.width,
            backgroundColor: color,
            animationName: beat,
            animationDuration: 450,
            animationDelay,
            animationDirection: 'alternate',
            animationIterationCount: 'infinite',
            animationTimingFunction: 'ease-in-out',
          }}
        />
      ))}
    </View>
  );
}
