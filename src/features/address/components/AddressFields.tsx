// The controls that the map form and the pincode form share.
import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { SvgIcon, Text, TextButton, TextInput, type TextInputProps, Touchable } from '#/ui';
import { AddressFieldsStyles } from './AddressFieldsStyles';

/**
 * An empty `problem` means the field is fine. With `hasCounter`, `maxLength` must be given too,
 * because the counter prints it after the current length, as in "12/50".
 */
type FieldProps = TextInputProps & { value: string; problem: string; hasCounter?: boolean };

/**
 * `problem` and `hasCounter` are taken out so that they do not reach the text input. The rest is
 * spread last, so a caller can override the capitalisation and both container styles set before
 * it.
 */
export function AddressInput({ problem, hasCounter, ...input }: FieldProps) {
  const styles = AddressFieldsStyles(usePalette());
  return (
    <View>
      <TextInput
        autoCapitalize="words"
        mainContainerStyle={styles.input}
        containerStyle={styles.frame}
        {...input}
      />
      <View style={styles.below}>
        <Text variant="textMedium10" accessibilityLiveRegion="polite" style={styles.error}>
          {problem}
        </Text>
        {hasCounter && <Text variant="textLight10">{`${input.value.length}/${input.maxLength}`}</Text>}
      </View>
    </View>
  );
}

/**
 * Keeps no state of its own: a press reports the opposite of `isChecked`, and the tick changes
 * once the parent passes the new value back.
 */
export function DefaultChoice({
  isChecked,
  onChange,
}: {
  isChecked: boolean;
  onChange: (next: boolean) => void;
}) {
  const styles = AddressFieldsStyles(usePalette());
  return (
    <Touchable
      role="checkbox"
      aria-checked={isChecked}
      onPress={() => onChange(!isChecked)}
      style={styles.choice}
    >
      <SvgIcon
        name={isChecked ? svgIconsName.CheckedBoxSvg : svgIconsName.UnCheckedBoxSvg}
        width={s(16)}
        height={s(16)}
      />
      <Text variant="textLight12">{stringConstants.useAsDefault}</Text>
    </Touchable>
  );
}

/**
 * While busy, the title gives way to the dot loader and the button is disabled, so a second press
 * cannot start another save. The accessibility label stays, since the visible title is then empty.
 */
export function SaveButton({ isBusy, onPress }: { isBusy: boolean; onPress: () => void }) {
  const palette = usePalette();
  const isDark = useAppSelector((state) => state.theme.mode === 'dark');
  return (
    <TextButton
      title={isBusy ? '' : stringConstants.saveEdits}
      accessibilityLabel={stringConstants.saveEdits}
      variant="contained"
      titleVariant="button1"
      color={palette.primaryText}
      textColor={palette.primaryBackground}
      showDotLoader={isBusy}
      showBlackDotLoader={isDark}
      disabled={isBusy}
      onPress={onPress}
      style={AddressFieldsStyles(palette).save}
    />
  );
}
