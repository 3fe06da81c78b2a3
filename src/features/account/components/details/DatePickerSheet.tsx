/*
 * Lets the user pick a date for one of two profile fields in a bottom sheet. The parent's `field`
 * both opens the sheet and chooses the title and the starting date. The choice stays a draft
 * inside the sheet until it is confirmed, and only then reaches the parent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { s, vs } from '#/core/theme';
import { stringConstants } from '#/core/vocabulary';
import { AnimatedBottomSheet, Text } from '#/ui';
import { ActionButton } from '../ActionButton';
import { LazyCalendar } from './LazyCalendar';

export type DateField = 'birth_date' | 'anniv_date';

export const dateLabels: Record<DateField, string> = {
  birth_date: stringConstants.dateOfBirth,
  anniv_date: stringConstants.anniversary,
};

type Props = {
  /** The field that is being picked; the sheet is closed without one. */
  field?: DateField;
  /** The fields' dates as "YYYY-MM-DD", or "". */
  dates: Record<DateField, string>;
  /**
   * `date` is not empty here, because the confirm button is disabled without one.
   */
  onConfirm: (field: DateField, date: string) => void;
  onClose: () => void;
};

function Picker({ field, dates, onConfirm, onClose }: Required<Props>) {
  // Read from `dates` on mount only; cancelling drops the draft.
  const [date, setDate] = useState(dates[field]);
  const confirm = () => {
    // Closing first is harmless: `field` and `date` are this render's values, even if the parent
    // clears its own.
    onClose();
    onConfirm(field, date);
  };
  return (
    <View style={styles.picker}>
      <Text variant="textBold14" uppercase accessibilityRole="header" style={styles.title}>
        {dateLabels[field]}
      </Text>
      <View style={styles.fill}>
        <LazyCalendar date={date} onChange={setDate} />
      </View>
      <View style={styles.buttons}>
        <ActionButton tone="white" title="Cancel" onPress={onClose} style={styles.fill} />
        <ActionButton
          title="Confirm"
          disabled={!date}
          onPress={confirm}
          style={[styles.fill, !date && styles.disabled]}
        />
      </View>
    </View>
  );
}

/**
 * The `key` mounts a new picker when the field changes, so one field's draft cannot carry over to
 * the other.
 */
export function DatePickerSheet({ field, ...props }: Props) {
  return (
    <AnimatedBottomSheet isOpen={!!field} backdropOnPress={props.onClose} height={430 + vs(110)}>
      {field && <Picker key={field} field={field} {...props} />}
    </AnimatedBottomSheet>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  picker: { flex: 1, paddingHorizontal: s(16), paddingBottom: vs(16) },
  title: { marginVertical: vs(8), textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: s(12) },
  disabled: { opacity: 0.4 },
});
