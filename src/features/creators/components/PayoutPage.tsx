import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { usePalette } from '#/core/store';
import { Text } from '#/ui';
import { CreatorsHeader } from './CreatorsHeader';
import { PayoutStyles } from './PayoutStyles';

/** The frame of both payout screens. `children` is absent when a link opens the route without a payout. */
export function PayoutPage({ title, children }: { title?: string; children?: ReactNode }) {
  const styles = PayoutStyles(usePalette());
  return (
    <CreatorsHeader title={title}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        {children ?? <Text variant="textRegular14">You will find your payouts in the Analytics tab.</Text>}
      </ScrollView>
    </CreatorsHeader>
  );
}
