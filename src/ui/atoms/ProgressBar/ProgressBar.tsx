import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import Animated, { cubicBezier, Easing } from 'react-native-reanimated';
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

const curve = Easing.inOut(Easing.quad);
const sameCurve = cubicBezier(0.455, 0.03, 0.515, 0.955);

/** A thin bar that fills once, in a fixed time. */
export function ProgressBar(props: ProgressBarProps) {
  const { restart = false, paused = false, callback } = props;
  const { look, length, time } = formOf(props);
  const styles = ProgressBarStyles(usePalette());
  const [run, setRun] = useState({ from: 0, startedAt: 0, isOn: false });

  const full = useLatest(callback);
  const end = useRef<ReturnType<typeof setTimeout>>(undefined);
  const restarted = useRef(restart);

  const stop = () => {
    clearTimeout(end.current);
    setRun(({ from, startedAt, isOn }) => ({
      from: isOn ? from + (1 - from) * curve(Math.min((Date.now() - startedAt) / time, 1)) : from,
      startedAt,
      isOn: false,
    }));
  };
  const fill = (anew = false) => {
    clearTimeout(end.current);
    setRun(({ from }) => ({ from: anew ? 0 : from, startedAt: Date.now(), isOn: true }));
    end.current = setTimeout(() => full.current?.(), time);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change of `restart` starts it anew
  useEffect(() => {
    if (restart === restarted.current) return;
    restarted.current = restart;
    fill(true);
  }, [restart]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new callback must not start it anew
  useEffect(() => {
    if (paused) stop();
    else fill();
    return () => clearTimeout(end.current);
  }, [paused, length, time]);

  // Moved and not resized, and left to the system from start to end: a carousel's bar never rests, and must cost nothing.
  const place = { transform: [{ translateX: (run.from - 1) * length }] };
  const motion = run.isOn && {
    animationName: { from: place, to: { transform: [{ translateX: 0 }] } },
    animationDuration: time,
    animationTimingFunction: sameCurve,
    animationFillMode: 'forwards' as const,
  };
  return (
    <View style={styles[look]}>
      <Animated.View key={run.startedAt} style={[styles[`${look}Bar`], { width: length }, place, motion]} />
    </View>
  );
}
