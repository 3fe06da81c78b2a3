import { type ReactNode, useEffect, useState } from 'react';
import { TextInput, View } from 'react-native';
import { usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { Text } from '#/ui';
import { loginModalPageStyles } from './LoginModalStyles';
import { useAutoFocus } from './useAutoFocus';

export const codeLength = 4;

/** One input lies over the four boxes, so that paste, autofill and the delete key work with every keyboard. It takes the focus when it mounts. */
export function CodeBoxes({ code, onChange }: { code: string; onChange: (code: string) => void }) {
  const styles = loginModalPageStyles(usePalette());
  const input = useAutoFocus();
  return (
    <View style={styles.boxes}>
      {[0, 1, 2, 3].map((place) => (
        <View key={place} aria-hidden style={[styles.box, place <= code.length && styles.activeBox]}>
          <Text variant="textMedium18">{code[place]}</Text>
        </View>
      ))}
      <TextInput
        ref={input}
        accessibilityLabel="OTP"
        keyboardType="number-pad"
        autoComplete="one-time-code"
        caretHidden
        value={code}
        onChangeText={(text) => {
          const digits = text.replace(/\D/g, '').slice(0, codeLength);
          if (digits !== code) onChange(digits);
        }}
        style={styles.codeInput}
      />
    </View>
  );
}

const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');

/** Counts down, then shows its children. A new `key` restarts it. */
export function ResendCountdown({ seconds, children }: { seconds: number; children: ReactNode }) {
  const styles = loginModalPageStyles(usePalette());
  const [left, setLeft] = useState(seconds);
  useEffect(() => {
    if (!left) return;
    const timer = setTimeout(() => setLeft(left - 1), 1000);
    return () => clearTimeout(timer);
  }, [left]);
  return (
    <View style={styles.resend}>
      {left ? (
        <Text variant="textRegular12" uppercase style={styles.centred}>
          {stringConstants.resendIn}{' '}
          <Text variant="textMedium12" style={styles.accent}>
            {twoDigits(left / 60)}:{twoDigits(left % 60)}
          </Text>
        </Text>
      ) : (
        children
      )}
    </View>
  );
}
