import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { formatDateDDMMYY } from '#/core/utils/dates';
import { Text } from '#/ui';
import type { GiftCardRecord } from '../types';
import { GiftCardBuyStyles } from './GiftCardBuyStyles';

export type Facts = { amount: number; validity: string; number: string };

export const factsOf = ({ amount, expiry_date, gift_card_number }: GiftCardRecord): Facts => ({
  amount,
  validity: expiry_date && formatDateDDMMYY(expiry_date),
  number: gift_card_number,
});

/** A card's amount, validity, number and hidden PIN. A row without a value is left out. */
export function GiftCardFacts({ amount, validity, number }: Facts) {
  const styles = GiftCardBuyStyles(usePalette());
  const rows = { Amount: amount && `₹ ${amount}`, Validity: validity, 'GC Number': number, Pin: '****' };
  return Object.entries(rows)
    .filter(([, value]) => value)
    .map(([label, value]) => (
      <View key={label} style={styles.fact}>
        <Text variant="textLight14">{label}</Text>
        <Text variant="textSemiBold14" selectable>
          {value}
        </Text>
      </View>
    ));
}
