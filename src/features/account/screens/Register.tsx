import { ScrollView, View } from 'react-native';
import { usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { CheckoutProgressBar } from '#/features/checkout/components/CheckoutProgressBar';
import { useTitledHeader } from '#/ui/hooks/useTitledHeader';
import { loginModalPageStyles } from '../components/login/LoginModalStyles';
import { RegistrationForm } from '../components/login/RegistrationForm';

/** A new customer's first step of the checkout. */
export function Register() {
  const styles = loginModalPageStyles(usePalette());
  useTitledHeader(stringConstants.register);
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
