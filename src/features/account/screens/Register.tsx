/*
 * Puts the registration form below the checkout progress bar in one scroll view, so that both move
 * together on a short screen, and a tap on a button still counts while the keyboard is open
 * instead of just closing it.
 */
import { ScrollView, View } from 'react-native';
import { usePalette } from '#/core/store';
import { CheckoutProgressBar } from '#/features/checkout/components/CheckoutProgressBar';
import { loginModalPageStyles } from '../components/login/LoginModalStyles';
import { RegistrationForm } from '../components/login/RegistrationForm';

/** A new customer's first step of the checkout. */
export function Register() {
  const styles = loginModalPageStyles(usePalette());
  return (
    <View style={styles.screen}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.progress}>
          <CheckoutProgressBar inRegister />
        </View>
        <RegistrationForm uppercaseErrors />
      </ScrollView>
    </View>
  );
}
