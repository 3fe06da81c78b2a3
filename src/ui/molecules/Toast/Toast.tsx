/*
 * Fades a message in when `isVisible` turns true and out again after `duration`, or sooner if the
 * prop turns false. Both ways out go through `hide`, which `isLeaving` lets run once per showing.
 * The toast stays mounted until the fade-out completes, and only then is `onHide` called.
 */
import { useEffect, useRef, useState } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '#/core/hooks/useLatest';
import { useAppSelector, usePalette } from '#/core/store';
import { afterShown } from '#/platform/afterShown';
import { Text } from '#/ui/atoms/Text/Text';
import { ToastStyles } from './ToastStyles';

export type ToastProps = {
  message?: string;
  /** Shows the toast; reset it in `onHide`. */
  isVisible?: boolean;
  /** Called after the fade-out. */
  onHide?: () => void;
  /** Time in ms from appearing to the start of the fade-out. */
  duration?: number;
  showDarkBackground?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

const fade = { duration: 300 };
const rise = 20;

/** Auto-hiding message at the bottom of its parent. */
export function Toast({
  message = 'Success!',
  isVisible = false,
  onHide,
  duration = 2000,
  showDarkBackground = false,
  containerStyle,
  textStyle,
}: ToastProps) {
  const styles = ToastStyles(usePalette());
  const isDark = useAppSelector((state) => state.theme.mode === 'dark');
  const [isMounted, setMounted] = useState(false);
  const progress = useSharedValue(0);
  // True while hidden or fading out. It starts true so that mounting with `isVisible` false does
  // not call `onHide`.
  const isLeaving = useRef(true);
  // Read through a ref, so that a new callback or duration does not rerun the effect and restart
  // the timer.
  const latest = useLatest({ onHide, duration });

  useEffect(() => {
    const onHidden = () => {
      setMounted(false);
      latest.current.onHide?.();
    };
    const hide = () => {
      if (isLeaving.current) return;
      isLeaving.current = true;
      progress.value = withTiming(0, fade, (ended) => {
        // `ended` is false when a new showing interrupts the fade-out; unmounting then would
        // remove the toast just shown. The callback runs on the UI thread, so the state change is
        // scheduled back to the React Native one.
        if (ended) scheduleOnRN(onHidden);
      });
    };
    if (!isVisible) return hide();
    isLeaving.current = false;
    setMounted(true);
    progress.value = withTiming(1, fade);
    // The result serves as the effect's cleanup, so the timer is dropped when `isVisible` changes.
    return afterShown(latest.current.duration, hide);
  }, [isVisible, progress, latest]);

  // One value drives both effects: at 0.5 the toast is half transparent and 10 below its place.
  // Fading out, it sinks again.
  const motion = useAnimatedStyle(() => ({
    opacity: progress.value,
    transform: [{ translateY: (1 - progress.value) * rise }],
  }));
  if (!isMounted) return null;
  return (
    <Animated.View style={[styles.place, motion]} accessibilityLiveRegion="polite" role="status">
      <Animated.View style={[styles.pill, showDarkBackground && styles.darkPill, containerStyle]}>
        <Text
          variant="textLight12"
          style={[styles.text, showDarkBackground && isDark && styles.textOnLight, textStyle]}
        >
          {message}
        </Text>
      </Animated.View>
    </Animated.View>
  );
}
