import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { closeScreens, onScreenFocus } from '#/core/navigation';
import { useAppStore, usePalette } from '#/core/store';
import { navigationRoutes, stringConstants } from '#/core/vocabulary';
import { PaymentBusy } from '#/features/checkout/components/PaymentBusy';
import { PaymentFailedSheet } from '#/features/checkout/components/PaymentFailedSheet';
import { PaymentMethodList } from '#/features/checkout/components/PaymentMethodList';
import { PaymentPageStyles } from '#/features/checkout/components/PaymentPageStyles';
import { logBeginCheckout } from '#/features/checkout/logBeginCheckout';
import { NavHeader } from '#/ui';
import { GiftCardProgressBar } from '../components/GiftCardProgressBar';
import { useGiftCardPayment } from '../useGiftCardPayment';

/** Charges the order as it was initiated when the page opened. */
export function GiftCardPayment() {
  const styles = PaymentPageStyles(usePalette());
  const { getState } = useAppStore();
  const [{ razorpayOrderId: order_id, amount, allPaymentMethods }] = useState(() => getState().giftCard);
  const { pay, isPaying, failureText, retry, closeFailure } = useGiftCardPayment({ order_id, amount });

  // Without an order it was opened by the browser's forward button or by a link.
  onScreenFocus(() => void (order_id || closeScreens([navigationRoutes.GiftCardPaymentPage])));
  useEffect(() => {
    if (order_id) logBeginCheckout({ quantity: 1, value: amount, discount: 0 });
  }, [order_id, amount]);

  return (
    <View style={styles.screen}>
      <NavHeader headerTitle={stringConstants.payment} headerRight={false} />
      <GiftCardProgressBar currentStep={3} />
      {!!order_id && <PaymentMethodList methods={allPaymentMethods} amount={amount} onPay={pay} />}
      <PaymentFailedSheet message={failureText} onRetry={retry} onClose={closeFailure} />
      {isPaying && <PaymentBusy />}
    </View>
  );
}
