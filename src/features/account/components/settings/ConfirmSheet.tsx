import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { s, vs } from '#/core/theme';
import { AnimatedBottomSheet, Text } from '#/ui';
import { ActionButton } from '../ActionButton';

export type SheetProps = { showModal?: boolean; closeModal: () => void };

type Props = SheetProps & {
  height: number;
  title: string;
  confirmTitle: string;
  cancelTitle: string;
  onConfirm: () => void;
  /** What the shopper should know first is still to come. */
  isPreparing?: boolean;
  /** The confirmed action is running and can no longer be cancelled. */
  isBusy?: boolean;
  children?: ReactNode;
};

/** A question with two buttons, of which the harmless one stands out. */
export function ConfirmSheet({
  showModal = false,
  closeModal,
  height,
  title,
  confirmTitle,
  cancelTitle,
  onConfirm,
  isPreparing = false,
  isBusy = false,
  children,
}: Props) {
  return (
    <AnimatedBottomSheet isOpen={showModal} backdropOnPress={() => isBusy || closeModal()} height={height}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text variant="textMedium14" accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {children}
      </ScrollView>
      <View style={styles.buttons}>
        <ActionButton
          tone="white"
          title={confirmTitle}
          titleVariant="button1"
          showLoader={isPreparing || isBusy}
          disabled={isPreparing || isBusy}
          onPress={onConfirm}
          style={styles.button}
        />
        <ActionButton
          title={cancelTitle}
          titleVariant="button1"
          disabled={isBusy}
          onPress={closeModal}
          style={styles.button}
        />
      </View>
    </AnimatedBottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: s(16) },
  title: { marginVertical: vs(12), textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: s(12), padding: s(16) },
  button: { flex: 1 },
});
