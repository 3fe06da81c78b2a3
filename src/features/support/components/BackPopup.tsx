/*
 * Draws the question shown before a live chat is left and hands the answer to its caller through
 * two callbacks. It keeps no state of its own, so the popup stays up until the caller changes
 * `show` or `isLiveChatActive`.
 */
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { usePalette } from '#/core/store';
import { FullScreen, Text, TextButton } from '#/ui';
import { BackPopupStyles } from './BackPopupStyles';

/**
 * Nothing here ends the chat: `onConfirm` has to do that. The back action of `FullScreen` counts
 * as `onCancel`.
 */
type Props = { show: boolean; isLiveChatActive: boolean; onCancel: () => void; onConfirm: () => void };

/**
 * The fade takes 200 milliseconds and plays when the popup appears, because nothing is mounted
 * before that.
 */
const fadeIn = { animationName: { from: { opacity: 0 }, to: { opacity: 1 } }, animationDuration: 200 };

/** Asks before a conversation with a live agent is ended. Belongs at the root of a screen. */
export function BackPopup({ show, isLiveChatActive, onCancel, onConfirm }: Props) {
  const palette = usePalette();
  const styles = BackPopupStyles(palette);
  // Both flags must be true, so the popup also goes away when the live chat ends while the
  // question is open. The return stands below the palette hook because React needs the same hooks
  // on each render.
  if (!show || !isLiveChatActive) return null;
  return (
    <FullScreen label="Leave Live Chat?" onBack={onCancel} style={styles.layer}>
      <Animated.View style={[styles.backdrop, fadeIn]}>
        <View style={styles.card}>
          <Text variant="textBold16" accessibilityRole="header">
            Leave Live Chat?
          </Text>
          <Text variant="textLight12">You are currently in an active conversation with a live agent.</Text>
          <Text variant="textLight12">
            {'Leaving now will '}
            <Text variant="textBold12">reset the entire chat</Text>
            {' and you will have to start over from beginning.'}
          </Text>
          <View style={styles.buttons}>
            <TextButton
              title="Cancel"
              titleVariant="textMedium14"
              color={palette.dividerColor}
              textColor={palette.primaryText}
              onPress={onCancel}
              style={styles.button}
            />
            <TextButton
              variant="contained"
              title="Leave Chat"
              titleVariant="textMedium14"
              color={palette.red}
              textColor={palette.white}
              onPress={onConfirm}
              style={styles.button}
            />
          </View>
        </View>
      </Animated.View>
    </FullScreen>
  );
}
