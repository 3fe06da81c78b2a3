/*
 * Draws a bar that fills smoothly to the share of `progressValue` in `maxValue`. The share is
 * worked out on render, and an effect animates a shared value towards it, from which the bar's
 * width follows.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { usePalette } from '#/core/store';
import { Text } from '#/ui';
import { cartStyles } from './cartStyles';

type CartProgressBarProps = {
  progressValue: number;
  maxValue: number;
  /** The label at the right end. */
  displayValue: string;
  /** Duration of a fill, in milliseconds. */
  carouselTime: number;
};

/** Drawn for dark backgrounds. */
export function CartProgressBar({
  progressValue,
  maxValue,
  displayValue,
  carouselTime,
}: CartProgressBarProps) {
  const palette = usePalette();
  const styles = cartStyles(palette);
  // Clamped to 0 to 1: 750 of 1000 gives 0.75 and 1200 of 1000 gives 1. A maximum of 0 counts as
  // reached and avoids a division by zero.
  const share = maxValue > 0 ? Math.min(Math.max(progressValue / maxValue, 0), 1) : 1;
  // Starts empty, so the first fill is animated too; later ones run on from the current width.
  const fill = useSharedValue(0);
  useEffect(() => {
    fill.value = withTiming(share, { duration: carouselTime, easing: Easing.out(Easing.ease) });
  }, [fill, share, carouselTime]);
  const width = useAnimatedStyle(() => ({ width: `${fill.value * 100}%` }));
  return (
    <View
      role="progressbar"
      aria-label="Progress to the free gift"
      aria-valuenow={Math.round(share * 100)}
      style={styles.track}
    >
      <Animated.View style={[styles.bar, width]} />
      <Text allowFontScaling={false} variant="textRegular8" style={[styles.trackLabel, styles.white]}>
        {displayValue}
      </Text>
    </View>
  );
}
