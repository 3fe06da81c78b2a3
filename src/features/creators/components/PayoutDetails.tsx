/*
 * Lists a payout's date, amounts and optional reference as title and value rows, followed by a
 * fixed tax note. Amounts are printed as they arrive, with only a rupee sign or a minus added;
 * nothing is calculated here. `RenderItem` draws every row and turns into a link when it is given
 * a press handler.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { convertDateToMonthDDYYYY } from '#/core/utils';
import { openAddress } from '#/platform/openAddress';
import { Text, Touchable } from '#/ui';
import type { Payout } from '../types';
import { PayoutStyles } from './PayoutStyles';

/**
 * `onPress` alone makes the row a link: it switches the component, the role and the styles
 * together, so a row cannot look tappable without being so.
 */
function RenderItem({ title, value, onPress }: { title: string; value: string; onPress?: () => void }) {
  const styles = PayoutStyles(usePalette());
  // Plain rows use a `View`, so they do not respond to touch.
  const Row = onPress ? Touchable : View;
  // Without a handler the spread is of `undefined`, which adds no props.
  return (
    <Row {...(onPress && { onPress, role: 'link' })} style={[styles.row, onPress && styles.linkRow]}>
      <Text variant="textRegular12">{title}</Text>
      <Text variant="textRegular12" numberOfLines={2} style={[styles.value, onPress && styles.link]}>
        {value}
      </Text>
    </Row>
  );
}

/** A payout's figures and link, with the tax note. */
export function PayoutDetails({ payoutDate, earnings, taxAmount, payoutAmount, payoutReference }: Payout) {
  const styles = PayoutStyles(usePalette());
  // An empty or absent reference leaves out its row. When present, the reference is both the text
  // shown and the address opened. The minus before the tax is part of the text, so a `taxAmount`
  // of 100 reads "- ₹100".
  return (
    <>
      <View style={styles.card}>
        <Text variant="textBold14" accessibilityRole="header" style={styles.cardTitle}>
          Payout Details
        </Text>
        <RenderItem title="Date: " value={convertDateToMonthDDYYYY(payoutDate)} />
        <RenderItem title="Earnings: " value={`₹${earnings}`} />
        <RenderItem title="Tax: " value={`- ₹${taxAmount}`} />
        <RenderItem title="Payout Amount: " value={`₹${payoutAmount}`} />
        {!!payoutReference && (
          <RenderItem
            title="Payout Reference: "
            value={payoutReference}
            onPress={() => openAddress(payoutReference)}
          />
        )}
      </View>
      <Text variant="textBold10">
        **TDS of 10% will be deducted once your total earnings cross ₹30,000 in a financial year, or 20% if
        PAN is not provided in your KYC.
      </Text>
    </>
  );
}
