import { type ComponentProps, type ComponentType, useCallback, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { stringConstants } from '#/core/vocabulary';
import { logFailure } from '#/net';
import { AnimatedBottomSheet, LoadFailed, Text } from '#/ui';
import { ActionButton } from '../ActionButton';
import type { Calendar } from './Calendar';
import { loadCalendar } from './loadCalendar';

export type DateField = 'birth_date' | 'anniv_date';

export const dateLabels: Record<DateField, string> = {
  birth_date: stringConstants.dateOfBirth,
  anniv_date: stringConstants.anniversary,
};

type CalendarProps = ComponentProps<typeof Calendar>;

/** Not `lazy()`: that keeps a failed download for good and takes the whole app to its error page. */
function LazyCalendar(props: CalendarProps) {
  const { primaryText } = usePalette();
  const [loaded, setLoaded] = useState<{ Calendar: ComponentType<CalendarProps> } | 'failed'>();
  const load = useCallback(() => {
    setLoaded(undefined);
    loadCalendar().then(setLoaded, (error) => {
      logFailure('calendar', error);
      setLoaded('failed');
    });
  }, []);
  useEffect(load, [load]);

  if (loaded === 'failed') return <LoadFailed message="We could not load the calendar." onRetry={load} />;
  return loaded ? (
    <loaded.Calendar {...props} />
  ) : (
    <ActivityIndicator color={primaryText} style={styles.fill} />
  );
}

type Props = {
  /** The field that is being picked; the sheet is closed without one. */
  field?: DateField;
  /** The fields' dates as "YYYY-MM-DD", or "". */
  dates: Record<DateField, string>;
  onConfirm: (field: DateField, date: string) => void;
  onClose: () => void;
};

function Picker({ field, dates, onConfirm, onClose }: Required<Props>) {
  const [date, setDate] = useState(dates[field]);
  const confirm = () => {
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
