/*
 * Shared pieces of the sign-in forms: the wording of a failure, the line that shows it, and a
 * button in the page's colours.
 */
import { usePalette } from '#/core/store';
import { refusalMessage } from '#/net';
import { Text, TextButton, type TextButtonProps } from '#/ui';
import { loginModalPageStyles } from './LoginModalStyles';

/**
 * `what` completes the sentence: "send the code" gives "We couldn’t send the code. Please try
 * again." A message from `refusalMessage` takes precedence.
 */
export const failureText = (error: unknown, what: string) =>
  refusalMessage(error) ?? `We couldn’t ${what}. Please try again.`;

/** Keeps its height while empty, so that the form does not jump. */
export function ErrorLine({ text, uppercase }: { text: string; uppercase?: boolean }) {
  const styles = loginModalPageStyles(usePalette());
  return (
    <Text variant="textMedium10" uppercase={uppercase} accessibilityLiveRegion="polite" style={styles.line}>
      {text}
    </Text>
  );
}

/**
 * The visible title gives way to the loader, while the accessibility label keeps the name. `rest`
 * comes last, so a caller can override the colours.
 */
export function FormButton({ title, showLoader, variant = 'contained', style, ...rest }: TextButtonProps) {
  const palette = usePalette();
  return (
    <TextButton
      uppercase
      variant={variant}
      title={showLoader ? '' : title}
      accessibilityLabel={title}
      showLoader={showLoader}
      color={palette.primaryText}
      textColor={variant === 'contained' ? palette.primaryBackground : palette.primaryText}
      style={[loginModalPageStyles(palette).button, style]}
      {...rest}
    />
  );
}
