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
  /** What the hint is about. */
  children?: ReactNode;
  content?: string;
  placement?: 'top' | 'bottom';
  /** The side of the children on which the bubble begins. */
  position?: 'left' | 'right';
  /** The owner's wish to show it; `callback` is the moment to take it back. */
  autoShow?: boolean;
  duration?: number;
  /** Its time is up. */
  callback?: () => void;
  showArrow?: boolean;
  /** Has no say in the drawn arrow. */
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

/** How broad a bubble may be that begins at this side of the view, before it leaves the screen. */
const roomFrom = (position: TooltipProps['position'], x: number, width: number) =>
  position === 'left' ? screenWidth - x - edge : x + width - s(10) - edge;

/** A speech bubble over or under a view, for a hint that goes away by itself. */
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
  const [room, setRoom] = useState(screenWidth - 2 * edge);
  const latest = useLatest(callback);

  useEffect(() => {
    setShown(autoShow);
    if (!autoShow) return;
    container.current?.measureInWindow((x, _y, width) => setRoom(roomFrom(position, x, width)));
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
          style={[
            styles.place,
            { width: room },
            isLeft ? styles.left : styles.right,
            isAbove ? styles.above : styles.below,
          ]}
        >
          <View style={[styles.bubble, tooltipStyle]}>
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
