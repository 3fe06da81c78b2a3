/*
 * Lays out the page that invites a shopper to join as a creator: banner, join button, an optional
 * retry row and then the marketing sections. The sections take no props, so the only outside
 * inputs are the scroll handler, the retry callback and the sign-in state. That state decides
 * whether the join button opens the registration form or the login modal.
 */
import { ScrollView, type ScrollViewProps, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { setShowLoginModal } from '#/core/globalSlice';
import { navigate } from '#/core/navigation';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { navigationRoutes as routes, screenWidth } from '#/core/vocabulary';
import { Image, Text, TextButton } from '#/ui';
import { creatorMetaDataDefaults } from '../../creatorMetaDataDefaults';
import { creatorLandingPageStyles } from './CreatorLandingPageStyles';
import { Benefits, Faqs, HowItWorks, Rules } from './MarketingSections';

/** Its lower 120 units hold a title. */
export const bannerHeight = vs(470);

/**
 * Without onRetry the page shows no notice at all, so the callback's presence is itself the
 * failure flag.
 */
type MarketingPageProps = Pick<ScrollViewProps, 'onScroll'> & {
  /** Given when the shopper's registration could not be checked. */
  onRetry?: () => void;
};

export function MarketingPage({ onScroll, onRetry }: MarketingPageProps) {
  const palette = usePalette();
  const styles = creatorLandingPageStyles(palette);
  const dispatch = useAppDispatch();
  // Reduced to a boolean inside the selector, so replacing one token with another does not render
  // the page again.
  const isSignedIn = useAppSelector((state) => !!state.login.loginAccessToken);

  // A guest gets the login modal with the registration route attached, so the destination is not
  // lost on the way through sign-in.
  function handleJoinWaitList() {
    const name = routes.CreatorRegistration;
    if (isSignedIn) navigate(name);
    else dispatch(setShowLoginModal({ open: true, type: 'PROFILE', navigation: { name } }));
    // Logged for guests and signed-in shoppers alike, so it counts taps and not opened forms.
    addFirebaseEvent(eventName.creators_tap_join_waitlist_onboarding_form);
  }

  return (
    <ScrollView
      onScroll={onScroll}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.page}
    >
      <Image
        uri={creatorMetaDataDefaults.creatorMainBanner}
        width={screenWidth}
        height={bannerHeight}
        resizeMode="cover"
        highPriority
        accessibilityLabel="Quelto Squad. Create content and get paid."
        style={styles.image}
      />
      <TextButton
        title="JOIN QUELTO SQUAD"
        titleVariant="button1"
        variant="contained"
        onPress={handleJoinWaitList}
        style={styles.button}
      />
      {onRetry && (
        <View style={styles.retry}>
          <Text variant="textLight12" role="alert" style={styles.text}>
            We couldn't check your application.
          </Text>
          <TextButton title="Try again" titleVariant="textBold12" variant="underline" onPress={onRetry} />
        </View>
      )}
      <Benefits />
      <Rules />
      <HowItWorks />
      <Faqs />
    </ScrollView>
  );
}
