import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { ActionButton } from '#/features/account/components/ActionButton';
import { AnimatedBottomSheet, Text } from '#/ui';
import { SheetStyles } from './SheetStyles';

type Props = { visible: boolean; isBusy: boolean; onClose: () => void; onRemindMe: () => void };

export function CSUnavailable({ visible, isBusy, onClose, onRemindMe }: Props) {
  const styles = SheetStyles(usePalette());
  const button = { titleVariant: 'button2Caps', style: styles.half } as const;
  return (
    <AnimatedBottomSheet
      isOpen={visible}
      backdropOnPress={onClose}
      height={vs(300)}
      needHeightTransition={false}
      needKeyboardHeight={false}
    >
      <View style={[styles.page, styles.notice]}>
        <Text variant="textMedium14" accessibilityRole="header" style={styles.heading}>
          Contact Support is currently unavailable
        </Text>
        <Text variant="textLight14" style={styles.centred}>
          Our support agents are available between <Text variant="textSemiBold14">9 am - 9 pm.</Text> Set a
          reminder and we'll notify you once live chat is back.
        </Text>
      </View>
      <View style={styles.buttons}>
        <ActionButton tone="white" title="Check Later" onPress={onClose} {...button} />
        <ActionButton title="Remind Me" showLoader={isBusy} onPress={onRemindMe} {...button} />
      </View>
    </AnimatedBottomSheet>
  );
}
