/*
 * Builds one sentence with the amount to pay and when the goods arrive. The order is split into
 * quick items and standard ones, and the wording depends on which of the two are present. The date
 * for standard items comes from `preEdd`, the quick promise from whether the quick service is
 * available now.
 */
import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { getDaysDifference, paymentEDDText } from '#/core/utils/dates';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { useQuickService } from '#/features/delivery/useQuickService';
import { SvgIcon, Text } from '#/ui';
import type { Initiation } from '../initiation';
import { PaymentPageStyles } from './PaymentPageStyles';

const itemCount = ({ length }: unknown[]) => `${length} ${length === 1 ? 'item' : 'items'}`;
/**
 * Keyed by its text because it is placed in arrays, where React wants a key on each element.
 */
const strong = (text: string) => (
  <Text key={text} variant="textSemiBold12">
    {text}
  </Text>
);

/** Says when the order arrives. Renders nothing without a readable date such as "March 5, 2025". */
export function PaymentDeliveryLine({ initiation }: { initiation: Initiation }) {
  const palette = usePalette();
  const styles = PaymentPageStyles(palette);
  const { isQcAvailable } = useQuickService();
  const giftBoxId = useAppSelector((state) => state.cart.giftWrapData.data?.productVariantId);
  const { amount, preEdd, delivery } = initiation;
  // "March 5, 2025" gives "Mar" and "5". Text that does not match leaves both undefined.
  const [, month, day] = /^([A-Za-z]{3})[a-z]* (\d\d?)\b/.exec(preEdd) ?? [];
  // Written as a negated `>=` so that NaN, from a date that cannot be parsed, is turned away along
  // with a negative difference.
  if (!month || !(getDaysDifference(preEdd) >= 0)) return null;

  const quick = delivery.quick_com_items;
  // The gift box comes with what is in it.
  const standard = delivery.omni_items.filter((item) => item.variant_id !== giftBoxId);
  // With one item of each kind: "now to get 1 item by 11 AM and 1 item by", and the date follows.
  // With quick items alone it says "it" and ends after the time.
  const quickPromise = [
    ` now to get ${standard.length ? itemCount(quick) : 'it'} ${isQcAvailable ? 'in' : 'by'} `,
    strong(isQcAvailable ? '60 mins' : '11\u00a0AM'),
    standard.length ? ` and ${itemCount(standard)} by ` : '',
  ];
  return (
    <View style={styles.delivery}>
      <SvgIcon
        name={svgIconsName.DeliverySvg}
        width={s(24)}
        height={s(24)}
        primaryColor={palette.primaryText}
      />
      <Text variant="textLight12" style={styles.grow}>
        Pay ₹{amount}
        {quick.length ? quickPromise : stringConstants.getItBy}
        {standard.length > 0 && [strong(paymentEDDText(preEdd)), `, ${month} ${day}`]}
      </Text>
    </View>
  );
}
