import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { useAppStore } from '#/core/store';
import { simplLoaderTime } from '#/core/vocabulary';
import { logFailure } from '#/net';
import { showAlert } from '#/platform/showAlert';
import { fetchSimplToken } from './checkoutApi';
import { closePendingPage } from './checkoutNavigation';
import { checkoutTexts } from './checkoutTexts';
import { type GatewayChoice, openGatewayCheckout, savesCard } from './gatewayChoices';
import { type Initiation, simplOffer, simplPi3Url } from './initiation';
import { resetCardRefetch } from './newOrderSlice';
import { failInstalments, payOrder } from './payOrder';
import { openSnapmint } from './snapmint';
import { useFailureSheet } from './useFailureSheet';
import { usePrePaymentChecks } from './usePrePaymentChecks';

/** The ways of paying that start after a loader, which the shopper can cancel. */
export type LoaderName = 'simpl' | 'simpl-pay-in-3';

/** Everything that the payment page's controls do. At most one way of paying is under way at a time. */
export function usePayActions(initiation: Initiation) {
  const store = useAppStore();
  const { order_id, amount, address } = initiation;
  const { checkInventory, isPayable, showLoader } = usePrePaymentChecks(initiation);
  const { showFailure, ...failureSheet } = useFailureSheet((choice) => payByGateway(choice));
  const [loader, setLoader] = useState<LoaderName>();
  const loaderTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stopLoader = useCallback(() => {
    clearTimeout(loaderTimer.current);
    setLoader(undefined);
  }, []);
  useEffect(() => stopLoader, [stopLoader]);

  const [attempt, isPaying] = useSingleFlight((payment: Parameters<typeof payOrder>[1]) =>
    payOrder(store, { initiation, ...payment }),
  );

  function checkThen(action: () => unknown) {
    stopLoader();
    Keyboard.dismiss();
    checkInventory(action);
  }

  const payByGateway = (choice: GatewayChoice): void =>
    checkThen(() => {
      failureSheet.closeFailure();
      if (savesCard(choice)) store.dispatch(resetCardRefetch());
      return attempt({
        payment_gateway: 'razorpay',
        payment_name: choice.payment_name,
        vpa: choice.vpa,
        handOver: () => openGatewayCheckout(choice, { order_id, amount, contact: address.phone }),
        onRefused(error) {
          showFailure(choice, error);
          closePendingPage();
        },
      });
    });

  const payBySnapmint = () =>
    checkThen(() => {
      addFirebaseEvent(eventName.Payment_Intent_Snapmint);
      return attempt({
        payment_gateway: 'snapmint',
        payment_name: 'snapmint',
        handOver: () => openSnapmint(initiation, store.getState().login.customersData.email ?? ''),
        onRefused: () => failInstalments(),
      });
    });

  async function fetchChargeToken() {
    const phone = store.getState().login.customersData.phone?.slice(-10) ?? '';
    const simpl_token = await fetchSimplToken({ amount, phone, simpl_payload: initiation.simplPayload });
    if (!simpl_token) throw new Error('no charge token');
    return { simpl_token };
  }

  function payBySimpl() {
    addFirebaseEvent(eventName.Payment_Intent_Simpl);
    const { token, redirection_url } = simplOffer(initiation) ?? {};
    const names = { payment_gateway: 'simpl', payment_name: 'simpl' } as const;
    if (!redirection_url) {
      return token ? attempt({ ...names, simpl_token: token }) : showAlert(checkoutTexts.paymentFailed);
    }
    return attempt({
      ...names,
      providerPage: redirection_url,
      handOver: fetchChargeToken,
      onRefused(error) {
        logFailure('Simpl Token', error);
        closePendingPage();
        showAlert(checkoutTexts.paymentFailed);
      },
    });
  }

  function payIn3() {
    addFirebaseEvent(eventName.Payment_Intent_Simpl_Pi3);
    const providerPage = simplPi3Url(initiation);
    if (!providerPage) return showAlert(checkoutTexts.paymentFailed);
    return attempt({ payment_gateway: 'simpl-pay-in-3', payment_name: 'simpl-pay-in-3', providerPage });
  }

  function startLoader(name: LoaderName) {
    if (name === loader) return;
    checkThen(() => {
      setLoader(name);
      loaderTimer.current = setTimeout(() => {
        stopLoader();
        if (isPayable()) (name === 'simpl' ? payBySimpl : payIn3)();
      }, simplLoaderTime);
    });
  }

  return {
    isBusy: showLoader || isPaying,
    payByGateway,
    payBySnapmint,
    payOnDelivery: () => checkThen(() => attempt({ payment_gateway: 'cod', payment_name: 'cod' })),
    loader,
    startLoader,
    stopLoader,
    ...failureSheet,
  };
}

export type PayActions = ReturnType<typeof usePayActions>;
