import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useTimeout } from '#/core/hooks/useTimeout';
import { FullScreen, Touchable } from '#/ui';
import { Confetti } from './Confetti';

type Props = {
  /** Accessibility label. */
  label: string;
  /** Milliseconds. */
  duration: number;
  /** Called on a tap and after `duration`. */
  onHide: () => void;
  styles: Record<'overlay' | 'centred' | 'card', StyleProp<ViewStyle>>;
  children: ReactNode;
};

/** A card with confetti over the whole screen. */
export function ConfettiCard({ label, duration, onHide, styles, children }: Props) {
  useTimeout(onHide, duration);
  return (
    <FullScreen label={label} onBack={onHide} style={styles.overlay}>
      <Touchable
        accessibilityHint="Closes this message"
        activeOpacity={1}
        onPress={onHide}
        style={styles.centred}
      >
        <View accessibilityLiveRegion="polite" style={styles.card}>
          {children}
        </View>
      </Touchable>
      <Confetti />
    </FullScreen>
  );
}
