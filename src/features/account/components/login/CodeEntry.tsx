import { type ReactNode, useState } from 'react';
import { TextInput, View } from 'react-native';
import { useCountDown } from '#/core/hooks/useCountDown';
import { usePalette } from '#/core/store';
import { second } from '#/core/utils/timeUnits';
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

/** Counts down, then shows its children. A new `key` restarts it. */
export function ResendCountdown({ seconds, children }: { seconds: number; children: ReactNode }) {
  const styles = loginModalPageStyles(usePalette());
  // A second more, less a millisecond, because the countdown rounds down: it starts with the full number.
  const [end] = useState(() => Date.now() + (seconds + 1) * second - 1);
  const left = useCountDown(end);
  const time = `${left.minutes}:${left.seconds}`;
  return (
    <View style={styles.resend}>
      {time !== '00:00' ? (
        <Text variant="textRegular12" uppercase style={styles.centred}>
          {stringConstants.resendIn}{' '}
          <Text variant="textMedium12" style={styles.accent}>
            {time}
          </Text>
        </Text>
      ) : (
        children
      )}
    </View>
  );
}
