import { useEffect, useMemo } from 'react';
import { View } from 'react-native';
import { onScreenFocus } from '#/core/navigation';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { watchPlace } from '#/features/delivery/choosePlace';
import { NavHeader } from '#/ui';
import { returnToBag } from '../checkoutNavigation';
import { CheckoutProgressBar } from '../components/CheckoutProgressBar';
import { CashOnDeliveryMethod, EMIMethod, PayLaterMethod } from '../components/OrderMethods';
import { PaymentBusy } from '../components/PaymentBusy';
import { PaymentDeliveryLine } from '../components/PaymentDeliveryLine';
import { PaymentFailedSheet } from '../components/PaymentFailedSheet';
import { PaymentMethodList } from '../components/PaymentMethodList';
import { PaymentPageStyles } from '../components/PaymentPageStyles';
import { PaymentShimmer } from '../components/PaymentShimmer';
import type { Initiation } from '../initiation';
import { logBeginCheckout } from '../logBeginCheckout';
import { methodIds } from '../paymentMethods';
import { usePayActions } from '../usePayActions';

function OrderPayment({ initiation }: { initiation: Initiation }) {
  const actions = usePayActions(initiation);

  useEffect(() => {
    const { lineItems, amount, discountValue } = initiation;
    logBeginCheckout({ quantity: lineItems.length, value: amount, discount: discountValue });
  }, [initiation]);

  return (
    <>
      <PaymentDeliveryLine initiation={initiation} />
      <PaymentMethodList
        methods={initiation.allPaymentMethods}
        amount={initiation.amount}
        onPay={actions.payByGateway}
        otherGroups={{
          [methodIds.cashOnDelivery]: <CashOnDeliveryMethod initiation={initiation} actions={actions} />,
          [methodIds.payLater]: <PayLaterMethod initiation={initiation} actions={actions} />,
          [methodIds.emi]: <EMIMethod initiation={initiation} actions={actions} />,
        }}
      />
      <PaymentFailedSheet
        message={actions.failureText}
        onRetry={actions.retry}
        onClose={actions.closeFailure}
      />
      {actions.isBusy && <PaymentBusy />}
    </>
  );
}

/**
 * Shows and charges the newest order, as it was initiated. A link can lead to a bag above this page, which forgets that
 * order or comes back here with another, and to places where the shopper chooses another address.
 */
export function Payment() {
  const styles = PaymentPageStyles(usePalette());
  const { getState } = useAppStore();
  const initiation = useAppSelector((state) => state.newOrder.initiation);
  const isReplaced = useMemo(() => watchPlace({ getState }, initiation?.address.id), [getState, initiation]);
  const isFirstOrder = useAppSelector((state) => state.login.setRegistered);

  // There is no order either when the browser's forward button or a link has opened the page.
  onScreenFocus(() => {
    const newest = getState().newOrder.initiation;
    if (!newest || (newest === initiation && isReplaced())) returnToBag();
    return undefined;
  });

  return (
    <View style={styles.screen}>
      <NavHeader headerTitle={stringConstants.payment} headerRight={false} />
      {isFirstOrder && <CheckoutProgressBar inPayment />}
      <View style={isFirstOrder ? styles.belowProgressBar : styles.belowHeader} />
      {initiation ? <OrderPayment key={initiation.order_id} initiation={initiation} /> : <PaymentShimmer />}
    </View>
  );
}
