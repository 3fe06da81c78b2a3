import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { useThrottle } from '#/core/hooks/useThrottle';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { SvgIcon, type SvgIconProps } from '#/icons';
import { Touchable, type TouchableProps } from '../Touchable/Touchable';
import { touchSlop } from '../Touchable/touchSlop';
import { IconButtonStyles } from './IconButtonStyles';

export type IconButtonProps = Omit<TouchableProps, 'children' | 'onPress'> & {
  /** Names the action, e.g. "Add to wishlist". */
  accessibilityLabel: string;
  svgIconProps?: SvgIconProps;
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  count?: number | string;
  showCount?: boolean;
  counterStyle?: StyleProp<TextStyle>;
  /** Minimum time between accepted presses, in ms. */
  throttleDelay?: number;
};

const noop = () => {};

/** Pressable icon, throttled against accidental double taps. */
export function IconButton({
  svgIconProps,
  onPress = noop,
  containerStyle,
  count,
  showCount = false,
  counterStyle,
  throttleDelay = 500,
  ...rest
}: IconButtonProps) {
  const styles = IconButtonStyles(usePalette());
  const press = useThrottle(onPress, throttleDelay);
  const icon = { width: svgIconProps?.width || s(24), height: svgIconProps?.height || vs(24) };
  return (
    <Touchable
      onPress={() => press()}
      style={[styles.container, containerStyle]}
      hitSlop={touchSlop(icon, rest.style ?? containerStyle)}
      {...rest}
    >
      <SvgIcon {...svgIconProps} />
      {showCount && (
        <Animated.Text allowFontScaling={false} style={[styles.wishlistStats, counterStyle]}>
          {count}
        </Animated.Text>
      )}
    </Touchable>
  );
}
