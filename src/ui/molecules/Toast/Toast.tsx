import { useEffect, useRef, useState } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '#/core/hooks/useLatest';
import { useAppSelector, usePalette } from '#/core/store';
import { Text } from '#/ui/atoms/Text/Text';
import { ToastStyles } from './ToastStyles';

export type ToastProps = {
  message?: string;
  /** The owner's wish to show it; `onHide` is the moment to take it back. */
  isVisible?: boolean;
  /** It has gone. */
  onHide?: () => void;
  /** From its first moment until it begins to leave. */
  duration?: number;
  showDarkBackground?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

const fade = { duration: 300 };
const rise = 20;

/** A short note at the bottom of its parent that goes away by itself. */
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
  const [isDrawn, setDrawn] = useState(false);
  const presence = useSharedValue(0);
  const isLeaving = useRef(true);
  const latest = useLatest({ onHide, duration });

  useEffect(() => {
    const hidden = () => {
      setDrawn(false);
      latest.current.onHide?.();
    };
    const hide = () => {
      if (isLeaving.current) return;
      isLeaving.current = true;
      presence.value = withTiming(0, fade, (ended) => {
        if (ended) scheduleOnRN(hidden);
      });
    };
    if (!isVisible) return hide();
    isLeaving.current = false;
    setDrawn(true);
    presence.value = withTiming(1, fade);
    const timer = setTimeout(hide, latest.current.duration);
    return () => clearTimeout(timer);
  }, [isVisible, presence, latest]);

  const motion = useAnimatedStyle(() => ({
    opacity: presence.value,
    transform: [{ translateY: (1 - presence.value) * rise }],
  }));
  if (!isDrawn) return null;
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
