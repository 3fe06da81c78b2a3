import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useLatest } from '#/core/hooks/useLatest';
import { usePalette } from '#/core/store';
import { defaultCarouselTime, simplLoaderTime, socialStatsTime } from '#/core/vocabulary';
import {
  carouselTrackWidth,
  checkoutTrackWidth,
  clubTrackWidth,
  ProgressBarStyles,
  payLaterTrackWidth,
} from './ProgressBarStyles';

export type ProgressBarProps = {
  /** Each change of it empties the bar and fills it anew. */
  restart?: boolean;
  paused?: boolean;
  /** The line between two steps of the checkout. */
  inCheckout?: boolean;
  /** The wait for a pay-later order. */
  simplLoader?: boolean;
  /** How much of the club's membership is bought: fills up to `barLength`. */
  xLoader?: boolean;
  barLength?: number;
  /** How long a slide of a carousel stays. */
  carouselTime?: number;
  /** Called when the bar is full. */
  callback?: () => void;
};

function formOf({ xLoader, barLength, simplLoader, inCheckout, carouselTime }: ProgressBarProps) {
  if (xLoader) {
    const length = Math.min(Math.max(Number(barLength) || 0, 0), clubTrackWidth);
    return { look: 'club', length, time: simplLoaderTime } as const;
  }
  if (simplLoader) return { look: 'payLater', length: payLaterTrackWidth, time: simplLoaderTime } as const;
  if (inCheckout) return { look: 'checkout', length: checkoutTrackWidth, time: socialStatsTime } as const;
  return { look: 'carousel', length: carouselTrackWidth, time: carouselTime ?? defaultCarouselTime } as const;
}

/** A thin bar that fills once, in a fixed time. */
export function ProgressBar(props: ProgressBarProps) {
  const { restart = false, paused = false, callback } = props;
  const { look, length, time } = formOf(props);
  const styles = ProgressBarStyles(usePalette());
  const width = useSharedValue(0);
  // Moved and not resized: that costs no layout, and a carousel's bar never rests.
  const bar = useAnimatedStyle(() => ({ transform: [{ translateX: width.value - length }] }));

  const full = useLatest(callback);
  const end = useRef<ReturnType<typeof setTimeout>>(undefined);
  const restarted = useRef(restart);

  const stop = () => {
    clearTimeout(end.current);
    cancelAnimation(width);
  };
  const fill = () => {
    stop();
    width.value = withTiming(length, { duration: time });
    end.current = setTimeout(() => full.current?.(), time);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change of `restart` starts it anew
  useEffect(() => {
    if (restart === restarted.current) return;
    restarted.current = restart;
    stop();
    width.value = 0;
    fill();
  }, [restart]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new callback must not start it anew
  useEffect(() => {
    if (paused) stop();
    else fill();
    return stop;
  }, [paused, length, time]);

  return (
    <View style={styles[look]}>
      <Animated.View style={[styles[`${look}Bar`], { width: length }, bar]} />
    </View>
  );
}
