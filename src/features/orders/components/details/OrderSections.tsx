/*
 * Builds sections of the order details screen: coins to earn, tracking, address, other products of
 * the order and prices. Each one decides from its data whether to show content, a placeholder or
 * nothing. The coins and the prices read the same transactions entry, stored by order id, and
 * neither requests it, so the code around them has to load it and supply the retry.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { calculateXCoins, roundOff } from '#/core/utils/prices';
import { second } from '#/core/utils/timeUnits';
import { stringConstants } from '#/core/vocabulary';
import { DetailPriceView } from '#/features/cart/components/DetailPriceView';
import { ClubStrip } from '#/features/product/components/ClubStrip';
import { openAddress } from '#/platform/openAddress';
import { SectionFailed, Text, Touchable } from '#/ui';
import { feesOf, orderPriceOf, statusLabelOf } from '../../orderLines';
import type { OrderAddress, OrderLineStatus, OrderSummary } from '../../orderTypes';
import type { OrderLine } from '../../useOrderLine';
import { OrderPicture } from '../OrderPicture';
import { TrackingShimmer, TransactionShimmer } from './DetailsShimmers';
import { OrderDetailsStyles } from './OrderDetailsStyles';
import { TrackOrderBar } from './TrackOrderBar';

function Section({ title, children }: { title: string; children: ReactNode }) {
  const styles = OrderDetailsStyles(usePalette());
  return (
    <View style={styles.section}>
      <Text variant="textSemiBold14" uppercase accessibilityRole="header" style={styles.heading}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const queltoXOdpData = (coins: number) => [
  `Earn ${coins} X coins upon order delivery`,
  'Coins expire 90 days after delivery',
  'Each X coin is equal to ₹1',
];

/** Shown for orders that were paid after the shopper joined the club. A creator's gig order earns nothing. */
export function CoinsStrip({ order }: { order: OrderSummary }) {
  const { activation_time, cashback_percentage } = useAppSelector((state) => state.cart.xEligibility);
  const transactions = useAppSelector((state) => state.orderDetails.transactions[order.id]?.data) ?? [];
  // Dividing by second brings the parsed date to the unit that activation_time is compared in.
  // Before any transaction has arrived, the date is undefined and paidAt becomes NaN.
  const paidAt = Math.floor(Date.parse(transactions[0]?.created_at) / second);
  // The comparison is negated on purpose. Any comparison with NaN is false, so an unknown payment
  // time ends here, whereas activation_time >= paidAt would let it through. A payment in the very
  // second of activation gets no strip either.
  if (!activation_time || !(activation_time < paidAt) || order.tags.includes('Gig')) return null;
  const { bagTotal, couponDiscount } = orderPriceOf(order, transactions);
  // Coins are counted on the bag total after the coupon: 1000 with a coupon of 100 gives a base of
  // 900. The ?? turns a null percentage into undefined, so that it counts as an argument left out.
  const coins = calculateXCoins(bagTotal - roundOff(couponDiscount), cashback_percentage ?? undefined);
  return <ClubStrip lines={queltoXOdpData(coins)} />;
}

function LiveTracking({ status, url }: { status: OrderLineStatus; url: string }) {
  const styles = OrderDetailsStyles(usePalette());
  // The label has a fixed width, so the colons and values of the three rows stand in one column.
  const row = (label: string, value: ReactNode) => (
    <View style={styles.inline}>
      <Text variant="textLight12" style={styles.liveLabel}>
        {label}
      </Text>
      <Text variant="textLight12">{':  '}</Text>
      {value}
    </View>
  );
  // "Arriving by" takes the timestamp of the last tracking row. With no rows, at(-1) is undefined
  // and the value stays blank.
  return (
    <Section title={stringConstants.trackOrder}>
      {row('Status', <Text variant="textLight12">{statusLabelOf(status)}</Text>)}
      {row('Arriving by', <Text variant="textLight12">{status.order_tracking.at(-1)?.timestamp}</Text>)}
      {row(
        'Track Your Order',
        <Touchable hitSlop={13} onPress={() => openAddress(url)}>
          <Text variant="textLight12" style={[styles.accent, styles.underlined]}>
            View Live Tracking
          </Text>
        </Touchable>,
      )}
    </Section>
  );
}

type TrackOrderProps = { orderLine: OrderLine; isBusy: boolean; isCanceled: boolean };

/**
 * The order of the checks matters. A quick product whose status lacks is_rvp is settled first,
 * from its live link alone: without a link nothing appears, and isBusy and isCanceled are not
 * consulted. Everything else, including quick products with is_rvp, goes on to the placeholder and
 * the step list.
 */
export function TrackOrder({ orderLine: { route, status }, isBusy, isCanceled }: TrackOrderProps) {
  if (route.isQuickProduct && !status?.is_rvp) {
    return status?.live_tracking_link ? (
      <LiveTracking status={status} url={status.live_tracking_link} />
    ) : null;
  }
  if (isBusy) return <TrackingShimmer />;
  // One test covers both a missing status and an empty tracking list, since the length is then
  // undefined or 0. It comes after the busy check, so a status still being loaded shows the
  // placeholder instead of nothing.
  if (!status?.order_tracking.length || isCanceled) return null;
  return (
    <Section title={stringConstants.trackOrder}>
      <TrackOrderBar trackingStates={status.order_tracking} exchangeDetails={status.exchange_order_details} />
    </Section>
  );
}

/**
 * Dropping empty parts first avoids stray commas: 'Flat 4' and '' give 'Flat 4', not 'Flat 4, '.
 */
const joined = (...parts: string[]) => parts.filter(Boolean).join(', ');

/**
 * The last ten characters of the phone are shown, which cuts off a country prefix. A shorter
 * number appears whole.
 */
export function ShippingAddress({ address }: { address: OrderAddress }) {
  return (
    <Section title="SHIPPING ADDRESS">
      <Text variant="textMedium14">{address.first_name}</Text>
      <Text variant="textLight12">{joined(address.address1, address.address2)}</Text>
      <Text variant="textLight12">{joined(address.city, address.province)}</Text>
      <Text variant="textLight12">{`Phone Number ${address.phone.slice(-10)}`}</Text>
    </Section>
  );
}

/**
 * Lines are left out by product, not by line, so a second size of the open product is hidden too.
 * With a null productId, every line that has a product id stays.
 */
export function OtherStyles({ order, productId }: { order: OrderSummary; productId: number | null }) {
  const styles = OrderDetailsStyles(usePalette());
  const others = order.line_items.filter((line) => line.product_id !== productId);
  if (!others.length) return null;
  return (
    <Section title={stringConstants.otherStylesHeading}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.otherStyles}
      >
        {others.map(({ id, product_id, name }) => (
          <OrderPicture
            key={id}
            productId={product_id}
            accessibilityLabel={name}
            width={s(90.75)}
            height={vs(138.75)}
          />
        ))}
      </ScrollView>
    </Section>
  );
}

export function PriceDetails({ order, onRetry }: { order: OrderSummary; onRetry: () => void }) {
  const styles = OrderDetailsStyles(usePalette());
  // The empty object stands in for a missing entry, so an order whose transactions were never
  // requested has no status and shows the placeholder.
  const { status, data = [] } = useAppSelector((state) => state.orderDetails.transactions[order.id]) ?? {};
  if (!status || status === 'loading') return <TransactionShimmer />;
  // A failure does not hide the prices: they are computed from the order and whatever transactions
  // are held, an empty list if none, with the retry below.
  return (
    <View style={styles.prices}>
      <DetailPriceView orderPrice={orderPriceOf(order, data)} {...feesOf(order)} />
      {status === 'failed' && <SectionFailed onRetry={onRetry} />}
    </View>
  );
}
