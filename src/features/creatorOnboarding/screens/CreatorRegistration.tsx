/*
 * Shows the wizard, the waitlist or a loader, depending on the registration check and the store. A
 * decision sends the shopper back to the screen below, whether it came from the check on mount or
 * from the response to the form. While mounted, the screen also saves the form as a draft when the
 * app goes to the background.
 */
import { useEffect } from 'react';
import { AppState, View } from 'react-native';
import { goBack, isScreenFocused } from '#/core/navigation';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { imgUrls } from '#/core/vocabulary';
import { Image, NavHeader } from '#/ui';
import { creatorRegistrationStyles } from '../components/registration/CreatorRegistrationStyles';
import { RegistrationWizard } from '../components/registration/RegistrationWizard';
import { SuccessScreen } from '../components/registration/SuccessScreen';
import { partialSubmission } from '../registrationForm';
import { isDecided, useCreatorRegistrationStatus } from '../useCreatorRegistrationStatus';
import { useCreatorsMetaData } from '../useCreatorsMetaData';

export function CreatorRegistration() {
  const styles = creatorRegistrationStyles(usePalette());
  const store = useAppStore();
  const isDark = useAppSelector((state) => state.theme.mode === 'dark');
  const alreadyRegistered = useAppSelector((state) => state.creatorRegistration.alreadyRegistered);
  const { isFetching, status } = useCreatorRegistrationStatus();
  const isFocused = isScreenFocused();
  useCreatorsMetaData();

  // The check, or the response to the form, can tell of an earlier decision; the landing page shows it.
  const isOver = isDecided(status);
  // The focus condition keeps goBack from closing another screen that lies on top of this one.
  useEffect(() => {
    if (isOver && isFocused) goBack();
  }, [isOver, isFocused]);

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (appState) => {
      // Read when the event fires, not when the effect runs, so the draft holds the latest input
      // without subscribing again on each keystroke.
      const { creatorRegistration, login } = store.getState();
      if (appState === 'background') partialSubmission(creatorRegistration.formData, login.loginAccessToken);
    });
    return () => subscription.remove();
  }, [store]);

  // With a decision the loader stays until goBack takes effect, so neither the wizard nor the
  // waitlist flashes up. A failed check ends the loading, and the form can still be filled in.
  if (isFetching || isOver) {
    return (
      <View style={styles.screen}>
        <NavHeader headerRight={false} />
        <View style={[styles.screen, styles.centre]}>
          <Image
            uri={isDark ? imgUrls.logoDarkLoader : imgUrls.logoLoader}
            width={s(120)}
            height={vs(120)}
            accessibilityLabel="Loading"
            style={styles.loader}
          />
        </View>
      </View>
    );
  }
  return alreadyRegistered ? <SuccessScreen /> : <RegistrationWizard />;
}
