import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { navigate } from '#/core/navigation';
import { useAppStore } from '#/core/store';
import { navigationRoutes } from '#/core/vocabulary';
import { checkoutTexts } from '#/features/checkout/checkoutTexts';
import { fetchPaymentInfo } from '#/features/checkout/newOrderSlice';
import { transformPaymentMethods } from '#/features/checkout/paymentMethods';
import { logFailure, refusalMessage } from '#/net';
import { showAlert } from '#/platform/showAlert';
import { giftCardApi } from './giftCardApi';
import { amountOf, giftCardOrder } from './giftCardOrder';
import { setInitiateGiftCard } from './giftCardSlice';
import { initialFormData } from './giftCardTables';
import { giftCardTexts } from './giftCardTexts';
import type { GiftCardFormData } from './types';

/** The buy form, and the initiation that leads from it to the payment page. */
export function useGiftCard() {
  const { dispatch, getState } = useAppStore();
  const navigation = useNavigation();
  const [formData, setForm] = useState(() => getState().giftCard.giftCardFormData ?? initialFormData);

  // The page stays usable during the request, and an order must never be paid for entries that have changed since.
  const isWanted = useRef(false);
  const dropInitiation = () => {
    isWanted.current = false;
  };

  const [createGiftCard, isInitiating] = useSingleFlight(async () => {
    addFirebaseEvent(eventName.gc_submit_recipients_details);
    const jwtToken = getState().login.loginAccessToken;
    const style = getState().giftCard.selectedGiftCardStyle;
    if (!jwtToken || !style || !navigation.isFocused()) return;
    isWanted.current = true;
    const isCurrent = () => isWanted.current && navigation.isFocused();

    dispatch(fetchPaymentInfo({ jwtToken }));
    try {
      const response = await giftCardApi.createGiftCard(giftCardOrder(formData, style), jwtToken);
      if (!transformPaymentMethods(response.payment_methods).length) throw new Error('no payment methods');
      if (!isCurrent()) return;
      dispatch(setInitiateGiftCard({ ...response, amount: amountOf(formData) }));
      navigate(navigationRoutes.GiftCardPaymentPage);
    } catch (error) {
      logFailure('Initiate gift card', error);
      if (!isCurrent() || !getState().login.loginAccessToken) return;
      showAlert(giftCardTexts.notStarted, refusalMessage(error) ?? checkoutTexts.checkConnection);
    }
  });

  function setFormData(form: GiftCardFormData) {
    dropInitiation();
    setForm(form);
  }

  return { formData, setFormData, createGiftCard, isInitiating, dropInitiation };
}
