/*
 * Puts a heading and a subtitle above the registration form. It passes the form nothing, so what
 * follows a submission is decided there.
 */
import { usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { Text } from '#/ui';
import { loginModalPageStyles } from './LoginModalStyles';
import { RegistrationForm } from './RegistrationForm';

/** The sign-in sheet's last step for a number that has no account. */
export function ContactDetails() {
  const styles = loginModalPageStyles(usePalette());
  // The fragment adds no view, so these lie directly in the sheet's scrolled content.
  return (
    <>
      <Text variant="h3" uppercase accessibilityRole="header" style={styles.centred}>
        {stringConstants.contactDetails}
      </Text>
      <Text variant="textLight12" style={styles.subtitle}>
        {stringConstants.almostThere}
      </Text>
      <RegistrationForm />
    </>
  );
}
