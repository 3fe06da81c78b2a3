import { useEffect } from 'react';
import { View } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { usePalette } from '#/core/store';
import type { TextVariant } from '#/core/theme';
import { ConfettiCard } from '#/features/account/components/profile/ConfettiCard';
import { Text } from '#/ui';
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

export function SuccessToast({ headlineVariant = 'textBold24', ...props }: Props) {
  const styles = CartCouponCardStyles(usePalette());
  const hide = useLatest(props.onHide);
  useEffect(() => () => hide.current(), [hide]);

  return (
    <ConfettiCard {...props} styles={styles}>
      <View style={styles.row}>
        <Text variant="textBold14" style={styles.onSand}>
          {props.subject}
        </Text>
        <Text variant="textSemiBold14" style={styles.accent}>
          {props.outcome}
        </Text>
      </View>
      <Text variant={headlineVariant} style={styles.onSand}>
        {props.headline}
      </Text>
      <Text variant="textRegular14" style={styles.onSand}>
        {props.footnote}
      </Text>
    </ConfettiCard>
  );
}
