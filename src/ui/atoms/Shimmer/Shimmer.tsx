import { type StyleProp, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';
import { Gradient } from '../Gradient/Gradient';

export type ShimmerProps = {
  width: number | `${number}%`;
  height: number | `${number}%`;
  style?: StyleProp<ViewStyle>;
  baseColor?: string;
  highlightColor?: string;
  /** Duration of one sweep, in ms. */
  duration?: number;
  /** Width of the moving highlight. */
  sweepWidth?: number;
};

/** Loading placeholder with a moving highlight. */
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
        <Gradient colors={['transparent', light, 'transparent']} horizontal style={{ flex: 1 }} />
      </Animated.View>
    </View>
  );
}
