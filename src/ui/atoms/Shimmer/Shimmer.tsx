import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';

export type ShimmerProps = {
  width: number | `${number}%`;
  height: number | `${number}%`;
  /** Corners, margins and the like. */
  style?: StyleProp<ViewStyle>;
  baseColor?: string;
  highlightColor?: string;
  /** Milliseconds from one side to the other. */
  duration?: number;
  /** How broad the moving light is. */
  sweepWidth?: number;
};

/** Holds the place of something that is still loading: a block with a light that moves over it. */
export function Shimmer({
  width,
  height,
  style,
  baseColor,
  highlightColor,
  duration = 1500,
  sweepWidth = s(120),
}: ShimmerProps) {
  const palette = usePalette();
  const light = highlightColor ?? palette.loadingHighlightColor;
  const distance = typeof width === 'number' ? width : screenWidth;
  return (
    <View
      accessible={false}
      style={[
        { width, height, backgroundColor: baseColor ?? palette.loadingBackgroundColor, overflow: 'hidden' },
        style,
      ]}
    >
      <Animated.View
        style={{
          width: sweepWidth,
          height: '100%',
          animationName: {
            from: { transform: [{ translateX: -sweepWidth }] },
            to: { transform: [{ translateX: distance }] },
          },
          animationDuration: duration,
          animationIterationCount: 'infinite',
          animationTimingFunction: 'linear',
        }}
      >
        <LinearGradient
          colors={['transparent', light, 'transparent']}
          start={{ x: 0, y: 0.5 }}
          end={{ x: 1, y: 0.5 }}
          style={{ flex: 1 }}
        />
      </Animated.View>
    </View>
  );
}
