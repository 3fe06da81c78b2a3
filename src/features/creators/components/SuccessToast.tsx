import { usePalette } from '#/core/store';
import { ConfettiCard } from '#/features/account/components/profile/ConfettiCard';
import { Text } from '#/ui';
import { useCreatorsCopy } from '../useCreatorsCopy';
import { ToastStyles } from './ToastStyles';

/**
 * Confirms an application; belongs at the root of the gig page. The page keeps the flag that shows it in its own
 * state, so that leaving early cannot carry the toast over to the next gig.
 */
export function SuccessToast({ hideToast }: { hideToast: () => void }) {
  const styles = ToastStyles(usePalette());
  const copy = useCreatorsCopy();
  return (
    <ConfettiCard label="Application sent" duration={3000} onHide={hideToast} styles={styles}>
      <Text variant="textBold21" style={styles.title}>
        {copy.creators_gig_application_acceptance_title}
      </Text>
      <Text variant="textLight14" style={styles.description}>
        {copy.creators_gig_application_acceptance_description}
      </Text>
    </ConfettiCard>
  );
}
