import { useEffect } from 'react';
import { View } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { usePalette } from '#/core/store';
import type { TextVariant } from '#/core/theme';
import { Confetti } from '#/features/account/components/profile/Confetti';
import { afterShown } from '#/platform/afterShown';
import { FullScreen, Text, Touchable } from '#/ui';
import { CartCouponCardStyles } from './CartCouponCardStyles';

type Props = {
  /** Accessibility label. */
  label: string;
  /** The first row; `outcome` has the accent colour. */
  subject: string;
  outcome: string;
  headline: string;
  headlineVariant?: TextVariant;
  footnote: string;
  /** Milliseconds. */
  duration: number;
  /** Called on a tap, after `duration`, and on unmount, so that the toast does not return on a later visit. */
  onHide: () => void;
};

/** A card with confetti over the whole screen. */
export function SuccessToast({ headlineVariant = 'textBold24', duration, onHide, ...texts }: Props) {
  const styles = CartCouponCardStyles(usePalette());
  const hide = useLatest(onHide);
  useEffect(() => {
    const cancel = afterShown(duration, () => hide.current());
    return () => {
      cancel();
      hide.current();
    };
  }, [duration, hide]);

  return (
    <FullScreen label={texts.label} onBack={onHide} style={styles.overlay}>
      <Touchable
        accessibilityHint="Closes this message"
        activeOpacity={1}
        onPress={onHide}
        style={styles.centred}
      >
        <View accessibilityLiveRegion="polite" style={styles.toast}>
          <View style={styles.toastRow}>
            <Text variant="textBold14" style={styles.onSand}>
              {texts.subject}
            </Text>
            <Text variant="textSemiBold14" style={styles.accent}>
              {texts.outcome}
            </Text>
          </View>
          <Text variant={headlineVariant} style={styles.onSand}>
            {texts.headline}
          </Text>
          <Text variant="textRegular14" style={styles.onSand}>
            {texts.footnote}
          </Text>
        </View>
      </Touchable>
      <Confetti />
    </FullScreen>
  );
}
