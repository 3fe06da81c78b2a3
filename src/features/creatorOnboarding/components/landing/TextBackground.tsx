/*
 * Draws centred text in a box that can be filled, outlined or both, and serves as headline pill,
 * tab and card caption. The box has no size of its own; callers give it one through
 * containerStyle.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { usePalette } from '#/core/store';
import type { TextVariant } from '#/core/theme';
import { Text } from '#/ui';
import { creatorLandingPageStyles } from './CreatorLandingPageStyles';

type Props = {
  text: string;
  variant: TextVariant;
  backgroundColor?: string;
  borderColor?: string;
  /** Text colour; white by default. */
  color?: string;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Centred text in a filled or outlined box. */
export function TextBackground({
  text,
  variant,
  backgroundColor,
  borderColor,
  color,
  containerStyle,
}: Props) {
  const palette = usePalette();
  const styles = creatorLandingPageStyles(palette);
  // Without a borderColor the width is 0, so no default border appears. containerStyle comes last
  // and can override the box's colours and border.
  return (
    <View
      style={[
        styles.textBox,
        { backgroundColor, borderColor, borderWidth: borderColor ? 1 : 0 },
        containerStyle,
      ]}
    >
      <Text variant={variant} style={[styles.centred, { color: color ?? palette.white }]}>
        {text}
      </Text>
    </View>
  );
}
