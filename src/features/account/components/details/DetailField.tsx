import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { themes } from '#/core/theme';
import { Text, Touchable } from '#/ui';
import { DetailFieldStyles } from './DetailFieldStyles';

type Props = {
  label: string;
  value?: string;
  /** Opens the field's picker. Without it the field is read-only. */
  onPress?: () => void;
  /** Marks the field while it is empty. */
  isWanted?: boolean;
  /** For a surface that is light in both display modes. */
  isOnLight?: boolean;
};

/** Looks like a text field, but its value is picked, never typed. */
export function DetailField({ label, value, onPress, isWanted = false, isOnLight = false }: Props) {
  const palette = usePalette();
  const styles = DetailFieldStyles(isOnLight ? themes.light : palette);
  const colour = onPress ? styles.text : styles.greyText;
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
      ]}
    >
      <View>
        <Text variant={value ? 'textLight10' : 'textLight12'} style={colour}>
          {label}
        </Text>
        {!!value && (
          <Text variant="textRegular13" numberOfLines={1} style={colour}>
            {value}
          </Text>
        )}
      </View>
    </Touchable>
  );
}
