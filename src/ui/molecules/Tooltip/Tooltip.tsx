import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useLatest } from '#/core/hooks/useLatest';
import { usePalette } from '#/core/store';
import { s, type TextVariant } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';
import { IconButton, type IconButtonProps } from '#/ui/atoms/IconButton/IconButton';
import { Text } from '#/ui/atoms/Text/Text';
import { TooltipStyles } from './TooltipStyles';

export type TooltipProps = {
  /** The anchor element. */
  children?: ReactNode;
  content?: string;
  placement?: 'top' | 'bottom';
  /** Edge of the anchor that the bubble aligns with. */
  position?: 'left' | 'right';
  /** Shows the tooltip; reset it in `callback`. */
  autoShow?: boolean;
  duration?: number;
  /** Called when `duration` has elapsed. */
  callback?: () => void;
  showArrow?: boolean;
  /** Ignored: the arrow has a fixed size. */
  arrowSize?: number;
  arrowStyle?: StyleProp<ViewStyle>;
  arrowTopStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  tooltipStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** A button before the text. */
  iconProps?: IconButtonProps;
  textVariant?: TextVariant;
};

const edge = 10;

/** Maximum bubble width that stays on screen when aligned with this edge of the anchor. */
const availableWidth = (position: TooltipProps['position'], x: number, width: number) =>
  position === 'left' ? screenWidth - x - edge : x + width - s(10) - edge;

/** Auto-hiding hint bubble above or below its children. */
export function Tooltip({
  children,
  content,
  placement = 'top',
  position = 'left',
  autoShow = false,
  duration = 4000,
  callback,
  showArrow = true,
  arrowStyle,
  arrowTopStyle,
  containerStyle,
  tooltipStyle,
  textStyle,
  iconProps,
  textVariant = 'textRegular13',
}: TooltipProps) {
  const styles = TooltipStyles(usePalette());
  const container = useRef<View>(null);
  const [isShown, setShown] = useState(false);
  const [bubbleWidth, setBubbleWidth] = useState(screenWidth - 2 * edge);
  const latest = useLatest(callback);

  useEffect(() => {
    setShown(autoShow);
    if (!autoShow) return;
    // While the screen slides in, forwards or back, one of its edges is still outside of the window.
    container.current?.measureInWindow((x, _y, width) =>
      setBubbleWidth(availableWidth(position, Math.max(0, Math.min(x, screenWidth - width)), width)),
    );
    const timer = setTimeout(() => {
      setShown(false);
      latest.current?.();
    }, duration);
    return () => clearTimeout(timer);
  }, [autoShow, duration, position, latest]);

  const isAbove = placement === 'top';
  const isLeft = position === 'left';
  return (
    <View ref={container} collapsable={false} style={[isShown && styles.raised, containerStyle]}>
      {children}
      {isShown && (
        <Animated.View
          entering={FadeIn.duration(300)}
          accessibilityLiveRegion="polite"
          role="status"
          // Reanimated's web version ignores it in the style.
          pointerEvents="box-none"
          style={[
            styles.place,
            { width: bubbleWidth },
            isLeft ? styles.left : styles.right,
            isAbove ? styles.above : styles.below,
          ]}
        >
          <View style={[styles.bubble, !iconProps && styles.untouchable, tooltipStyle]}>
            {iconProps && <IconButton {...iconProps} />}
            <Text variant={textVariant} style={[styles.text, textStyle]}>
              {content}
            </Text>
            {showArrow && (
              <View
                style={[
                  styles.arrow,
                  isAbove ? styles.arrowDown : [styles.arrowUp, arrowTopStyle],
                  isLeft ? styles.arrowLeft : styles.arrowRight,
                  arrowStyle,
                ]}
              />
            )}
          </View>
        </Animated.View>
      )}
    </View>
  );
}
