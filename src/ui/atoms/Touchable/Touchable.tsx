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

type Slop = { top?: number; bottom?: number; left?: number; right?: number };

export type TouchableProps = Omit<PressableProps, 'style' | 'children' | 'hitSlop'> & {
  style?: StyleProp<ViewStyle>;
  /** How much of it shows while it is pressed. */
  activeOpacity?: number;
  /** A card that has buttons of its own: a press on one of them is none on the card. */
  holdsButtons?: boolean;
  /** Room around it that takes touches too, in the browser as well. */
  hitSlop?: number | Slop;
  children?: ReactNode;
  ref?: Ref<View>;
};

/**
 * In the browser a button must not stand inside a button: some browsers give the inner one no clicks. And a link
 * without an address does not hear the keyboard.
 */
const cardRole =
  Platform.OS === 'web' ? ({ role: 'group' } as const) : { accessibilityRole: 'button' as const };

/** Browsers know no touch area but the element's own, so a clear one lies around it. */
function WiderArea({ slop }: { slop: number | Slop }) {
  const {
    top = 0,
    bottom = 0,
    left = 0,
    right = 0,
  } = typeof slop === 'number' ? { top: slop, bottom: slop, left: slop, right: slop } : slop;
  return <View style={[styles.area, { top: -top, bottom: -bottom, left: -left, right: -right }]} />;
}

/** What every pressable thing of the kit is made of: it dims while it is pressed. */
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
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
      {...rest}
    >
      {Platform.OS === 'web' && hitSlop ? <WiderArea slop={hitSlop} /> : null}
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({ area: { position: 'absolute' } });
