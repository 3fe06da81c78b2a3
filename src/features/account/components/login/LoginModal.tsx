/*
 * Takes a guest through signing in within one bottom sheet. The phone step leads to the code step
 * once a code is sent, and a number without an account goes on to the contact details, or to the
 * Register screen during a checkout from the cart. The sheet's height follows its measured
 * content.
 */
import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { addFirebaseEvent, eventName, recordLog } from '#/core/analytics';
import { setShowLoginModal } from '#/core/globalSlice';
import { getRouteName, navigate } from '#/core/navigation';
import { useAppStore, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { navigationRoutes as routes } from '#/core/vocabulary';
import { AnimatedBottomSheet, Text, Touchable } from '#/ui';
import { ContactDetails } from './ContactDetails';
import { loginModalPageStyles } from './LoginModalStyles';
import { SendOTP } from './SendOTP';
import { VerifyOTP } from './VerifyOTP';

/**
 * The sheet's least height, scaled by `vs`; it also serves before the content has been measured.
 */
const minHeight = 300;
/** The grabber, and the part of the sheet below the window's edge. */
const frameHeight = 50;

/** Root renders it while a guest is asked to sign in, so each opening starts at the phone step. */
export function LoginModal() {
  const styles = loginModalPageStyles(usePalette());
  const { dispatch, getState } = useAppStore();
  const [step, setStep] = useState<'phone' | 'code' | 'contactDetails'>('phone');
  // If `vs` left numbers unchanged, content of 200 would make 250 and so give the minimum of 300,
  // while content of 400 would give 450.
  const [contentHeight, setContentHeight] = useState(0);

  // Logged once for each mount, not at every step.
  useEffect(() => {
    addFirebaseEvent(eventName.ACCOUNT_MODAL_OPEN);
    recordLog('Login Modal', 'model opened');
  }, []);

  // The empty `type` leaves no action pending, unlike the close in `startRegistration`.
  const close = () => {
    dispatch(setShowLoginModal({ open: false, type: '' }));
    recordLog('Login Modal', 'modal closed');
  };
  const openPolicy = () => {
    // The sheet closes before the move, so that it does not cover the policy page.
    close();
    navigate(routes.PrivacyPolicy);
  };
  const startRegistration = () => {
    // Both conditions must hold to leave the sheet: the cart is the current route and a checkout
    // prompted the sign-in. Otherwise registration goes on in the sheet.
    if (getRouteName() !== routes.CartScreen || getState().global.actionBeforeLogin !== 'CHECKOUT') {
      return setStep('contactDetails');
    }
    // The checkout stays pending for the Register screen.
    dispatch(setShowLoginModal({ open: false, type: 'CHECKOUT' }));
    navigate(routes.Register);
  };

  return (
    <AnimatedBottomSheet
      isOpen
      backdropOnPress={close}
      height={Math.max(vs(minHeight), contentHeight + vs(frameHeight))}
      needKeyboardHeight={false}
      needHeightTransition={false}
    >
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
        onContentSizeChange={(_, height) => setContentHeight(height)}
      >
        {step === 'phone' && (
          <>
            <SendOTP onSent={() => setStep('code')} />
            <Touchable accessibilityRole="link" onPress={openPolicy} style={styles.terms}>
              <Text variant="textLight12">By continuing, you agree to the </Text>
              <Text variant="textLight12" style={styles.link}>
                Terms of Service and Privacy Policy
              </Text>
            </Touchable>
          </>
        )}
        {step === 'code' && <VerifyOTP onUnknownNumber={startRegistration} />}
        {step === 'contactDetails' && <ContactDetails />}
      </ScrollView>
    </AnimatedBottomSheet>
  );
}
