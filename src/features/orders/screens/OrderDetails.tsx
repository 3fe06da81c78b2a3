/*
 * Shows one line of an order and runs its cancellation, return, exchange, review and support
 * request. The sections share the `orderLine` object from `useOrderLine`, and the sheets are
 * driven by state kept here. A cancellation goes straight to the confirmation in `CancelModal`,
 * while a return or exchange first passes through `ReturnSheets`, which hands back the pending
 * action. Once confirmed, that action goes to `useAfterSales`.
 */
import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { getRouteParams } from '#/core/navigation';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { NavHeader, Toast } from '#/ui';
import { OrderActions } from '../components/details/OrderActions';
import { OrderDetailsStyles } from '../components/details/OrderDetailsStyles';
import {
  CoinsStrip,
  OtherStyles,
  PriceDetails,
  ShippingAddress,
  TrackOrder,
} from '../components/details/OrderSections';
import { ProductDetail } from '../components/details/ProductDetail';
import { ReviewModal } from '../components/review/ReviewModal';
import { CancelModal } from '../components/sheets/CancelModal';
import { CSUnavailable } from '../components/sheets/CSUnavailable';
import { ReturnSheets } from '../components/sheets/ReturnSheets';
import { WeatherNoticeStrip } from '../components/WeatherNoticeStrip';
import { fetchReturnFee } from '../orderDetailsSlice';
import type { ReturnMode } from '../returnRequest';
import type { OrderDetailsRoute } from '../types';
import { type PendingAction, useAfterSales } from '../useAfterSales';
import { useContactSupport } from '../useContactSupport';
import { useOrderLine } from '../useOrderLine';
import { Orders } from './Orders';

function LineDetails({ route }: { route: OrderDetailsRoute }) {
  const { dispatch, getState } = useAppStore();
  const styles = OrderDetailsStyles(usePalette());
  const { orderId, lineItemId, productId } = route;
  const orderLine = useOrderLine(route);
  const { order, line } = orderLine;
  // Looked up by order and not by line, so after a cancellation the other lines of the order show
  // as canceled too.
  const isCanceled = useAppSelector((state) => state.orderDetails.canceledOrderIds.includes(orderId));
  const product = useAppSelector((state) => state.cart.cartProductDetails[productId ?? '']);
  const scroller = useRef<ScrollView>(null);

  // `returnMode` opens the sheets that ask for a reason, and `pending` opens the confirmation.
  // Undefined keeps each of them closed.
  const [returnMode, setReturnMode] = useState<ReturnMode>();
  const [pending, setPending] = useState<PendingAction>();
  /** The tapped star, while the review sheet is open. */
  const [shownRating, setShownRating] = useState(0);
  const [toast, setToast] = useState('');
  const [confirmAction, isSending] = useAfterSales(orderLine);
  const { contactSupport, reminderSheet } = useContactSupport(orderLine, setToast);
  // Coins are promised only for an item that is kept: the order must be loaded, have no cancel
  // reason and not have been canceled here, and the line must not be marked `is_rvp`. A status
  // that has not arrived does not hide the strip.
  const earnsCoins = order && !order.cancel_reason && !isCanceled && !orderLine.status?.is_rvp;
  // Spread into the sections that depend on the line's status. They count as busy both while an
  // action is sent and while the status loads.
  const widget = { orderLine, isBusy: isSending || orderLine.isStatusLoading };

  const handleCancel = () => {
    addFirebaseEvent(eventName.initiate_cancellation);
    setPending({ type: 'cancel' });
  };
  // The fee is requested without waiting for it, so the sheet opens at once and a failed fee
  // request does not stop the return.
  const handleReturn = () => {
    addFirebaseEvent(eventName.initiate_return);
    const user_id = Number(getState().global.userId);
    dispatch(fetchReturnFee({ user_id, order_date: order?.created_at ?? '', product_id: productId }));
    setReturnMode('return');
  };
  // Opens the same sheets as a return, but asks for no fee.
  const handleExchange = () => {
    addFirebaseEvent(eventName.initiate_exchange);
    setReturnMode('exchange');
  };
  // Clearing `pending` closes the modal and also makes a second press after the next render do
  // nothing. `confirmAction` has its argument by then, so it does not lose the action.
  const handleConfirm = () => {
    if (pending) confirmAction(pending);
    setPending(undefined);
    scroller.current?.scrollTo({ y: 0 });
  };

  // The rating and the toast text double as open flags: 0 keeps the review sheet closed and an
  // empty string hides the toast. The review sheet also needs a product, so a line without
  // `productId` has none.
  return (
    <View style={styles.screen}>
      <NavHeader headerTitle={stringConstants.orders} headerRight={false} />
      <ScrollView ref={scroller} contentContainerStyle={styles.content}>
        <WeatherNoticeStrip />
        <ProductDetail {...widget} shownRating={shownRating} onRate={setShownRating} />
        {earnsCoins && <CoinsStrip order={order} />}
        <TrackOrder {...widget} isCanceled={isCanceled} />
        {order?.shipping_address && <ShippingAddress address={order.shipping_address} />}
        {order && <OtherStyles order={order} productId={productId} />}
        {order && <PriceDetails order={order} onRetry={orderLine.loadTransactions} />}
        <OrderActions
          {...widget}
          isCanceled={isCanceled}
          onCancel={handleCancel}
          onReturn={handleReturn}
          onExchange={handleExchange}
          onContactSupport={contactSupport}
        />
      </ScrollView>

      <ReturnSheets
        mode={returnMode}
        line={{ orderId, lineItemId, productId, quantity: line?.quantity ?? 1 }}
        onClose={() => setReturnMode(undefined)}
        onConfirm={setPending}
      />
      <CancelModal
        showModal={!!pending}
        type={pending?.type}
        productId={productId}
        quantity={line?.quantity}
        closeModal={() => setPending(undefined)}
        onConfirm={handleConfirm}
      />
      {!!productId && (
        <ReviewModal
          showModal={shownRating > 0}
          initialRating={shownRating}
          productId={productId}
          productType={product?.shopify_product_type}
          customerName={order?.billing_address?.first_name}
          closeModal={() => setShownRating(0)}
        />
      )}
      <CSUnavailable {...reminderSheet} />
      <Toast
        isVisible={!!toast}
        message={toast}
        duration={3000}
        showDarkBackground
        onHide={() => setToast('')}
        containerStyle={styles.toast}
      />
    </View>
  );
}

/**
 * The check for parameters sits outside `LineDetails`, whose hooks need the ids of a line and may
 * not be called conditionally.
 */
export function OrderDetails() {
  const { params } = getRouteParams<'OrderDetails'>();
  // A link in a text can open this route without naming a line.
  return params ? <LineDetails route={params} /> : <Orders />;
}
