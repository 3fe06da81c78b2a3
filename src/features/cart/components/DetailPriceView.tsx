/*
 * Lists the price breakdown of the bag or of a placed order. Amounts come from `orderPrice` if
 * given and otherwise from the cart totals, and are turned into signed rows in a fixed order. Rows
 * that are zero are dropped unless their label is always shown. The extra charges come in as props
 * and get rows of their own.
 */
import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { roundOff } from '#/core/utils/prices';
import { stringConstants as labels } from '#/core/vocabulary';
import { Text } from '#/ui';
import { selectCartTotals } from '../prices';
import { cartStyles } from './cartStyles';

/**
 * Discounts are positive amounts here; the minus sign is added when the rows are built.
 */
type OrderPrice = {
  bagTotal: number;
  productDiscount: number;
  couponDiscount: number;
  walletDiscount: number;
  /** Coins used. */
  loyaltyDiscount: number;
  grandTotal: number;
};

type DetailPriceViewProps = {
  /** The amounts of a placed order; without them the bag's are shown. */
  orderPrice?: OrderPrice | null;
  /**
   * Neither this nor the delivery fee is added to the grand total here, which is shown as it comes
   * in.
   */
  CODCharges?: number;
  deliveryFee?: number;
  /** Moved out of the bag total into a row of its own. */
  giftWrapPrice?: number;
};

const codLabel = 'COD Charge';
const deliveryLabel = 'Delivery Fee';
const alwaysShown: string[] = [labels.bagTotal, labels.couponDiscount, labels.grandTotal];
/**
 * True means that the row may be hidden when its amount is zero; a row with an amount is shown
 * regardless.
 */
const hideLabel = (label: string) => !alwaysShown.includes(label);

/**
 * Gives "- ₹50" for -50, "+ ₹40" for a delivery fee of 40 and " ₹500" for a bag total of 500. The
 * leading space of the last is trimmed for the accessibility label.
 */
function amountText(label: string, amount: number) {
  const plus = label === codLabel || label === deliveryLabel ? '+' : '';
  return `${amount < 0 ? '-' : plus} ₹${roundOff(Math.abs(amount))}`;
}

export function DetailPriceView({
  orderPrice,
  CODCharges = 0,
  deliveryFee = 0,
  giftWrapPrice = 0,
}: DetailPriceViewProps) {
  const styles = cartStyles(usePalette());
  const totals = useAppSelector(selectCartTotals);
  const walletBalance = useAppSelector((state) => state.cart.walletBalance);
  // Null and undefined both fall back to the bag.
  const price = orderPrice ?? {
    bagTotal: totals.totalCartValue,
    productDiscount: totals.discountValue,
    couponDiscount: totals.couponTotal,
    walletDiscount: totals.walletDiscount,
    loyaltyDiscount: totals.appliedXCoins,
    grandTotal: totals.grandTotal,
  };
  // An order shows no remaining credit, since the balance in the store belongs to the current bag.
  const walletLeft = orderPrice ? 0 : roundOff(walletBalance - totals.walletDiscount);
  // A bag total of 1100 with a gift wrap of 100 becomes rows of 1000 and 100. Labels also serve as
  // React keys and decide on sign, note and style, so they must differ from each other. A discount
  // of 0 turns into -0, which still counts as zero and gets no minus sign.
  const rows: [label: string, amount: number][] = [
    [labels.bagTotal, price.bagTotal - giftWrapPrice],
    [labels.productDiscount, -price.productDiscount],
    [labels.couponDiscount, -price.couponDiscount],
    [codLabel, CODCharges],
    [deliveryLabel, deliveryFee],
    [labels.walletDiscount, -price.walletDiscount],
    [labels.xCoins, -price.loyaltyDiscount],
    [labels.giftWrap, giftWrapPrice],
    [labels.grandTotal, price.grandTotal],
  ];
  return (
    <View style={styles.prices}>
      <Text variant="textSemiBold14" accessibilityRole="header">
        PRICE DETAILS
      </Text>
      {rows
        .filter(([label, amount]) => amount !== 0 || !hideLabel(label))
        .map(([label, amount]) => {
          const isTotal = label === labels.grandTotal;
          const variant = isTotal ? 'textSemiBold14' : 'textLight14';
          // The note sits in the wallet row, so it appears only when that row does, that is when
          // some credit is used.
          const note = label === labels.walletDiscount && walletLeft > 0 ? ` ₹${walletLeft} Remaining` : '';
          return (
            <View
              key={label}
              accessible
              role="group"
              accessibilityLabel={`${label} ${amountText(label, amount).trim()}${note && `,${note}`}`}
              style={[styles.priceRow, isTotal && styles.totalRow]}
            >
              <Text variant={variant}>
                {label}
                {!!note && (
                  <Text variant="textRegular10" style={styles.accent}>
                    {note}
                  </Text>
                )}
              </Text>
              <Text variant={variant}>{amountText(label, amount)}</Text>
            </View>
          );
        })}
    </View>
  );
}
