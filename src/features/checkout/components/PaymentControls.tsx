/*
 * The building blocks that the payment methods share: rows, dividers, text fields, a tick box and
 * the pay button. None of them keeps state; values come in through props and each press or edit
 * goes back through a callback. Colours and layout come from the current palette, so they follow
 * the theme.
 */
import type { ReactNode } from 'react';
import { TextInput, type TextInputProps, View } from 'react-native';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { SvgIcon, Text, TextButton, Touchable } from '#/ui';
import type { GatewayChoice } from '../gatewayChoices';
import { payTitle } from '../paymentMethods';
import { PaymentPageStyles } from './PaymentPageStyles';

/** The props of a gateway method's content. The list holds `form`, so that it outlives the closing of its group. */
export type MethodProps<Form> = {
  /**
   * In rupees, as the pay button prints it.
   */
  amount: number;
  onPay: (choice: GatewayChoice) => void;
  form: Form;
  /**
   * Gets only the fields that changed, so the holder must merge them into `form`; replacing it
   * would drop the other fields.
   */
  onChange: (change: Partial<Form>) => void;
};

type RowProps = {
  icon: ReactNode;
  title: string;
  subtitle?: string;
  /** Where the title does not read well aloud. */
  label?: string;
  /** Set on a row that opens and closes a form. */
  isExpanded?: boolean;
  onPress: () => void;
};

/**
 * Unless `label` is given, title and subtitle are read as one phrase: "Simpl" with " Pay later "
 * becomes "Simpl, Pay later", and an empty subtitle adds no stray comma. `aria-expanded` stays
 * undefined on rows that open nothing, so they are not announced as collapsed.
 */
export function MethodRow({ icon, title, subtitle, label, isExpanded, onPress }: RowProps) {
  const palette = usePalette();
  const styles = PaymentPageStyles(palette);
  return (
    <Touchable
      accessibilityLabel={label ?? [title, subtitle?.trim()].filter(Boolean).join(', ')}
      aria-expanded={isExpanded}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.rowIcon}>{icon}</View>
      <View style={styles.grow}>
        <Text variant="textMedium14" numberOfLines={1}>
          {title}
        </Text>
        {!!subtitle && <Text variant="textLight12">{subtitle}</Text>}
      </View>
    </Touchable>
  );
}

export const Divider = () => <View style={PaymentPageStyles(usePalette()).divider} />;

/**
 * The caller's props are spread last and so override the defaults, as the name field does with
 * `autoCapitalize`. `style` is taken out first, because in that spread it would replace the
 * field's own styles instead of adding to them. The placeholder doubles as the spoken label, since
 * it disappears once text is typed.
 */
export function PaymentField({ style, ...props }: TextInputProps) {
  const palette = usePalette();
  const styles = PaymentPageStyles(palette);
  return (
    <TextInput
      accessibilityLabel={props.placeholder}
      placeholderTextColor={palette.grey}
      autoCorrect={false}
      autoCapitalize="none"
      style={[styles.field, !!props.value && styles.filledField, style]}
      {...props}
    />
  );
}

type SaveBoxProps = { label: string; isTicked: boolean; onChange: (isTicked: boolean) => void };

/**
 * Reports the wanted state and does not flip by itself: the tick changes only when the parent
 * passes a new `isTicked`.
 */
export function SaveBox({ label, isTicked, onChange }: SaveBoxProps) {
  const palette = usePalette();
  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={isTicked}
      onPress={() => onChange(!isTicked)}
      style={PaymentPageStyles(palette).saveBox}
    >
      <SvgIcon
        name={isTicked ? svgIconsName.CheckedBoxSvg : svgIconsName.UnCheckedBoxSvg}
        width={s(20)}
        height={s(20)}
        primaryColor={palette.primaryText}
      />
      <Text variant="textLight12">{label}</Text>
    </Touchable>
  );
}

type PayButtonProps = { amount: number; disabled?: boolean; onPress: () => void };

/**
 * The amount is part of the title, so the shopper sees what a press will cost. `disabled` both
 * greys the button and blocks the press.
 */
export function PayButton({ amount, disabled = false, onPress }: PayButtonProps) {
  const palette = usePalette();
  return (
    <TextButton
      title={payTitle(amount)}
      titleVariant="button1"
      variant="contained"
      color={disabled ? palette.disableButton : palette.primaryText}
      textColor={palette.buttonTitle}
      disabled={disabled}
      onPress={onPress}
      style={PaymentPageStyles(palette).button}
    />
  );
}
