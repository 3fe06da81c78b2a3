import type { ReactNode, Ref } from 'react';
import {
  Platform,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { notePress } from '#/ui/hooks/TapShield';

type Slop = { top?: number; bottom?: number; left?: number; right?: number };

export type TouchableProps = Omit<PressableProps, 'style' | 'children' | 'hitSlop'> & {
  style?: StyleProp<ViewStyle>;
  /** Opacity while pressed. */
  activeOpacity?: number;
  /** Set on cards that contain other buttons, to avoid nested `<button>` elements on web. */
  holdsButtons?: boolean;
  /** Extra touch area; also works on web. */
  hitSlop?: number | Slop;
  children?: ReactNode;
  ref?: Ref<View>;
};

/**
 * Buttons cannot be nested on web: some browsers send no clicks to the inner one. The link role is no
 * alternative, because a link without `href` ignores the keyboard.
 */
const cardRole =
  Platform.OS === 'web' ? ({ role: 'group' } as const) : { accessibilityRole: 'button' as const };

/** Emulates `hitSlop` on web with a transparent, oversized child. */
function WiderArea({ slop }: { slop: number | Slop }) {
  const {
    top = 0,
    bottom = 0,
    left = 0,
    right = 0,
  } = typeof slop === 'number' ? { top: slop, bottom: slop, left: slop, right: slop } : slop;
  return <View style={[styles.area, { top: -top, bottom: -bottom, left: -left, right: -right }]} />;
}

/** Base of all pressable components; dims while pressed. */
export function Touchable({
  style,
  activeOpacity = 0.5,
  holdsButtons = false,
  hitSlop,
  children,
  ...rest
}: TouchableProps) {
  const role = holdsButtons ? cardRole : { accessibilityRole: 'button' as const };
  return (
    <Pressable
      {...role}
      hitSlop={hitSlop}
      onPressIn={notePress}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
      {...rest}
    >
      {Platform.OS === 'web' && hitSlop ? <WiderArea slop={hitSlop} /> : null}
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({ area: { position: 'absolute' } });
