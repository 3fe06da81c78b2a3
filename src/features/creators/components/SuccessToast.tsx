import { View } from 'react-native';
import { useTimeout } from '#/core/hooks/useTimeout';
import { usePalette } from '#/core/store';
import { Confetti } from '#/features/account/components/profile/Confetti';
import { FullScreen, Text, Touchable } from '#/ui';
import { useCreatorsCopy } from '../useCreatorsCopy';
import { ToastStyles } from './ToastStyles';

const toastTime = 3000;

/**
 * Confirms an application; belongs at the root of the gig page. The page keeps the flag that shows it in its own
 * state, so that leaving early cannot carry the toast over to the next gig.
 */
export function SuccessToast({ hideToast }: { hideToast: () => void }) {
  const styles = ToastStyles(usePalette());
  const copy = useCreatorsCopy();

  useTimeout(hideToast, toastTime);

  return (
    <FullScreen label="Application sent" onBack={hideToast} style={styles.overlay}>
      <Touchable
        accessibilityHint="Closes this message"
        activeOpacity={1}
        onPress={hideToast}
        style={styles.centred}
      >
        <View accessibilityLiveRegion="polite" style={styles.card}>
          <Text variant="textBold21" style={styles.title}>
            {copy.creators_gig_application_acceptance_title}
          </Text>
          <Text variant="textLight14" style={styles.description}>
            {copy.creators_gig_application_acceptance_description}
          </Text>
        </View>
      </Touchable>
      <Confetti />
    </FullScreen>
  );
}
