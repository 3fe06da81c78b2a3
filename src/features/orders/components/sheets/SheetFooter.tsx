import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { ActionButton } from '#/features/account/components/ActionButton';
import { Text } from '#/ui';
import type { ReturnMode } from '../../returnRequest';
import { SheetStyles } from './SheetStyles';

type Props = { mode: ReturnMode; note?: string; error: string; onPress: () => void };

/** The error line keeps its height when empty, so that the sheet does not jump. */
export function SheetFooter({ mode, note, error, onPress }: Props) {
  const styles = SheetStyles(usePalette());
  return (
    <View style={styles.footer}>
      {!!note && (
        <Text variant="textLight12" style={styles.centred}>
          {note}
        </Text>
      )}
      <Text variant="textLight12" accessibilityLiveRegion="polite" style={styles.error}>
        {error || '\u00a0'}
      </Text>
      <ActionButton
        title={mode === 'return' ? 'Return' : 'Exchange'}
        onPress={onPress}
        style={styles.button}
      />
    </View>
  );
}
