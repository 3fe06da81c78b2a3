import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { usePalette } from '#/core/store';
import { StreaksInfoBarStyles } from './StreaksInfoBarStyles';

type StreaksInfoBarProps = {
  barLength?: number;
  /** The number of dots; at least two. */
  numberOfBars?: number;
  numberOfCompletedBars?: number;
  /** Duration of a fill, in milliseconds. */
  progressTime?: number;
};

function Dot({ position, filled }: { position: number; filled: SharedValue<number> }) {
  const palette = usePalette();
  const { tertiaryColor, progressBarBg } = palette;
  const colour = useAnimatedStyle(() => ({
    backgroundColor: filled.value >= position ? tertiaryColor : progressBarBg,
  }));
  return <Animated.View style={[StreaksInfoBarStyles(palette).dot, { left: position }, colour]} />;
}

/** A dotted progress bar for dark backgrounds. A dot lights up when the fill reaches it. */
export function StreaksInfoBar({
  barLength = 0,
  numberOfBars = 0,
  numberOfCompletedBars = 0,
  progressTime = 0,
}: StreaksInfoBarProps) {
  const styles = StreaksInfoBarStyles(usePalette());
  const gap = barLength / Math.max(numberOfBars - 1, 1);
  const target = Math.min(gap * numberOfCompletedBars, barLength);
  const filled = useSharedValue(0);
  useEffect(() => {
    filled.value = withTiming(target, { duration: progressTime });
  }, [filled, target, progressTime]);
  const width = useAnimatedStyle(() => ({ width: filled.value }));
  const dots = Array.from({ length: numberOfBars }, (_, index) => index);

  return (
    <View
      role="progressbar"
      aria-label="Order streak"
      aria-valuenow={numberOfCompletedBars}
      aria-valuemax={numberOfBars - 1}
      style={[styles.track, { width: barLength }]}
    >
      <Animated.View style={[styles.fill, width]} />
      {dots.map((dot) => (
        <Dot key={dot} position={Math.min(gap * dot, barLength)} filled={filled} />
      ))}
    </View>
  );
}
