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
  /** Any change of this value restarts the bar from empty. */
  restart?: boolean;
  paused?: boolean;
  /** Variant for the line between two checkout steps. */
  inCheckout?: boolean;
  /** Variant shown while a pay-later order is pending. */
  simplLoader?: boolean;
  /** Variant for club membership progress; fills up to `barLength`. */
  xLoader?: boolean;
  barLength?: number;
  /** Duration of a carousel slide, in ms. */
  carouselTime?: number;
  /** Called when the bar is full. */
  callback?: () => void;
};

function getVariant({ xLoader, barLength, simplLoader, inCheckout, carouselTime }: ProgressBarProps) {
  if (xLoader) {
    const length = Math.min(Math.max(Number(barLength) || 0, 0), clubTrackWidth);
    return { variant: 'club', length, time: simplLoaderTime } as const;
  }
  if (simplLoader) return { variant: 'payLater', length: payLaterTrackWidth, time: simplLoaderTime } as const;
  if (inCheckout) return { variant: 'checkout', length: checkoutTrackWidth, time: socialStatsTime } as const;
  return {
    variant: 'carousel',
    length: carouselTrackWidth,
    time: carouselTime ?? defaultCarouselTime,
  } as const;
}

const curve = Easing.inOut(Easing.quad);
const cssCurve = cubicBezier(0.455, 0.03, 0.515, 0.955);

/** A thin bar that fills once, in a fixed time. */
export function ProgressBar(props: ProgressBarProps) {
  const { restart = false, paused = false, callback } = props;
  const { variant, length, time } = getVariant(props);
  const styles = ProgressBarStyles(usePalette());
  const [run, setRun] = useState({ from: 0, startedAt: 0, isOn: false });

  const callbackRef = useLatest(callback);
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
  const fill = (fromStart = false) => {
    clearTimeout(end.current);
    setRun(({ from }) => ({ from: fromStart ? 0 : from, startedAt: Date.now(), isOn: true }));
    end.current = setTimeout(() => callbackRef.current?.(), time);
  };

  const latestFill = useLatest(fill);
  useEffect(() => {
    if (restart === restarted.current) return;
    restarted.current = restart;
    latestFill.current(true);
  }, [restart, latestFill]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new callback must not restart the bar
  useEffect(() => {
    if (paused) stop();
    else fill();
    return () => clearTimeout(end.current);
  }, [paused, length, time]);

  // Uses a CSS transform animation, not width: the carousel's bar runs constantly and must not cause layout
  // or per-frame JS work.
  const place = { transform: [{ translateX: (run.from - 1) * length }] };
  const motion = run.isOn && {
    animationName: { from: place, to: { transform: [{ translateX: 0 }] } },
    animationDuration: time,
    animationTimingFunction: cssCurve,
    animationFillMode: 'forwards' as const,
  };
  return (
    <View style={styles[variant]}>
      <Animated.View
        key={run.startedAt}
        style={[styles[`${variant}Bar`], { width: length }, place, motion]}
      />
    </View>
  );
}
