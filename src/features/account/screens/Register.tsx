import { ScrollView, View } from 'react-native';
import { usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { CheckoutProgressBar } from '#/features/checkout/components/CheckoutProgressBar';
import { NavHeader } from '#/ui';
import { loginModalPageStyles } from '../components/login/LoginModalStyles';
import { RegistrationForm } from '../components/login/RegistrationForm';

/** A new customer's first step of the checkout. */
export function Register() {
  const styles = loginModalPageStyles(usePalette());
  return (
    <View style={styles.screen}>
      <NavHeader headerTitle={stringConstants.register} headerRight={false} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <CheckoutProgressBar inRegister />
        <RegistrationForm uppercaseErrors />
      </ScrollView>
    </View>
  );
}
