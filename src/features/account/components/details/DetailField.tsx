import { type StyleProp, View, type ViewStyle } from 'react-native';
import { usePalette } from '#/core/store';
import { Text, Touchable } from '#/ui';
import { DetailFieldStyles } from './DetailFieldStyles';

type Props = {
  label: string;
  value?: string;
  /** Opens the field's picker. Without it the field is read-only. */
  onPress?: () => void;
  /** Marks the field while it is empty. */
  isWanted?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Looks like a text field, but its value is picked, never typed. */
export function DetailField({ label, value, onPress, isWanted = false, style }: Props) {
  const styles = DetailFieldStyles(usePalette());
  const grey = !onPress && styles.greyText;
  return (
    <Touchable
      accessibilityLabel={value ? `${label}, ${value}` : label}
      disabled={!onPress}
      onPress={onPress}
      style={[
        styles.frame,
        !!value && styles.filled,
        isWanted && !value && styles.wanted,
        !onPress && styles.readOnly,
        style,
      ]}
    >
      <View>
        <Text variant={value ? 'textLight10' : 'textLight12'} style={grey}>
          {label}
        </Text>
        {!!value && (
          <Text variant="textRegular13" numberOfLines={1} style={grey}>
            {value}
          </Text>
        )}
      </View>
    </Touchable>
  );
}
