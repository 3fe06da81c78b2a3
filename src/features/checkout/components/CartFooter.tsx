import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { View } from 'react-native';
import { setShowLoginModal } from '#/core/globalSlice';
import { useOnShown } from '#/core/hooks/useOnReturn';
import { navigate } from '#/core/navigation';
import { dispatchAndWait, type RootState, useAppSelector, useAppStore, usePalette } from '#/core/store';
import { afterPaint } from '#/core/utils/afterPaint';
import { navigationRoutes as routes, stringConstants } from '#/core/vocabulary';
import { fetchSavedAddressList } from '#/features/address/savedAddressSlice';
import type { AddressChoice, AddressId } from '#/features/address/types';
import { useDeliveryCheck } from '#/features/address/useDeliveryCheck';
import { checkIsAddressValid, useUserPreferenceHook } from '#/features/address/useUserPreferenceHook';
import { setShowOOSErrorToast } from '#/features/cart/cartSlice';
import { selectCartTotals } from '#/features/cart/prices';
import { renewPurchase } from '#/features/cart/refreshPurchase';
import { deliverToAddressIfNoneChosen } from '#/features/delivery/choosePlace';
import { showAlert } from '#/platform/showAlert';
import { Text, Touchable } from '#/ui';
import { returnToBag } from '../checkoutNavigation';
import { checkoutTexts } from '../checkoutTexts';
import { payTitle } from '../paymentMethods';
import type { ShippingItem } from '../types';
import { useCheckoutStart } from '../useCheckoutStart';
import { type OrderPress, useOrderPress } from '../useOrderPress';
import { recheckSoldOut, reportSoldOut } from '../usePrePaymentChecks';
import { CartFooterStyles } from './CartFooterStyles';
import { CheckoutButton } from './CheckoutButton';

type Props = {
  /** Lines that cannot be delivered: a press leads back to the bag, which marks them. */
  unavailable?: ShippingItem[];
  fromShipping?: boolean;
  /** Runs before the order is started, and resolves to whether it may be. */
  prepare?: (press: OrderPress) => Promise<boolean>;
  /** The services refused the order, so what the page shows may be old. */
  onRefused?: () => void;
};

/** Undefined when the preferred address no longer exists: the shopper must choose again. */
function selectSavedChoice({ savedAddress }: RootState, preferredId: AddressId) {
  const { savedAddressList, defaultAddress } = savedAddress;
  if (preferredId) return savedAddressList.find(({ id }) => String(id) === String(preferredId));
  return defaultAddress ?? savedAddressList.at(0);
}

const addressLine = ({ address2, address1, city, province, zip }: AddressChoice) =>
  `${[address2, address1, city, province].filter(Boolean).join(', ')} , ${zip}`;

/** The delivery address and the pay button under the bag and the shipping page. */
export function CartFooter({ unavailable = [], fromShipping = false, prepare, onRefused }: Props) {
  const styles = CartFooterStyles(usePalette());
  const store = useAppStore();
  const { dispatch, getState } = store;
  const grandTotal = useAppSelector((state) => selectCartTotals(state).grandTotal);
  const { currentAddress, preferredAddressId, loading } = useUserPreferenceHook();
  const savedChoice = useAppSelector((state) => selectSavedChoice(state, preferredAddressId));
  const address = loading ? undefined : (currentAddress ?? savedChoice);
  const fromScreen = fromShipping ? 'Shipping' : undefined;
  const startCheckout = useCheckoutStart({ fromScreen, placesOrder: !!address, prepare, onRefused });
  const checkDelivery = useDeliveryCheck(preferredAddressId);

  const askToSignIn = () => dispatch(setShowLoginModal({ open: true, type: 'CHECKOUT' }));
  const changeAddress = () => (getState().global.userId ? navigate(routes.SavedAddress) : askToSignIn());

  // Without a preference the default address is shown, and the bag's stock and quick delivery must go by it too.
  const isGuessed = !loading && !currentAddress && !preferredAddressId;
  useFocusEffect(
    useCallback(() => {
      if (isGuessed && savedChoice) deliverToAddressIfNoneChosen({ dispatch, getState }, savedChoice);
    }, [isGuessed, savedChoice, dispatch, getState]),
  );

  // Each time, not only when it is old: the order would go to an address that another device has just changed.
  useOnShown(() => {
    const jwtToken = getState().login.loginAccessToken;
    if (jwtToken) dispatch(fetchSavedAddressList({ jwtToken }));
  });

  /** An address list that has not arrived must not pass for an empty one. */
  async function loadAddresses({ goesOn }: OrderPress) {
    const { savedAddress, login } = getState();
    if (savedAddress.savedAddressList.length || savedAddress.fetchAddressSuccess) return true;
    const request = fetchSavedAddressList({ jwtToken: login.loginAccessToken });
    const { status } = await dispatchAndWait(dispatch, request);
    if (!goesOn()) return false;
    if (status === 'failure') showAlert(checkoutTexts.notStarted, checkoutTexts.checkConnection);
    return status === 'success';
  }

  const [goOn, isPreparing] = useOrderPress(async (press) => {
    await afterPaint();
    if (!press.goesOn()) return;
    if (unavailable.length) {
      reportSoldOut(
        store,
        unavailable.map((item) => item.variant_id),
      );
      // Only there can they be removed.
      return returnToBag();
    }
    // Nothing is refused over an old or failed fact, or over a line that is just being removed.
    if (selectCartTotals(getState()).hasOOSProducts) {
      await press.bagChanged();
      await renewPurchase(store);
      await recheckSoldOut(store);
    }
    if (!press.goesOn()) return;
    if (selectCartTotals(getState()).hasOOSProducts) return void dispatch(setShowOOSErrorToast(true));
    if (!getState().global.userId) return void askToSignIn();
    if (currentAddress) return navigate(routes.NewAddressPage, { savedAddress: currentAddress });
    if (!(await loadAddresses(press))) return;
    const choice = selectSavedChoice(getState(), preferredAddressId);
    if (!choice) {
      const hasAny = getState().savedAddress.savedAddressList.length > 0;
      return navigate(hasAny ? routes.SavedAddress : routes.NewAddressPage);
    }
    press.deliverTo(choice);
    // The shipping page opens after this check. Since then, another device may have moved the address.
    const isChecked = fromShipping && getState().global.pinCode === choice.zip;
    if (!isChecked && checkIsAddressValid(choice) && !(await checkDelivery(press))) return;
    const saved = press.address();
    if (saved && !checkIsAddressValid(saved, selectCartTotals(getState()).hasQuickComProducts)) {
      return navigate(routes.NewAddressPage, { savedAddress: saved });
    }
    await startCheckout(press);
  });

  return (
    <View style={styles.strip}>
      {address && (
        <View style={styles.addressRow}>
          <View style={styles.address}>
            <Text variant="h5">{stringConstants.address}</Text>
            <Text variant="textLight12" numberOfLines={1}>
              {addressLine(address)}
            </Text>
          </View>
          {!fromShipping && (
            <Touchable accessibilityLabel="Change address" onPress={changeAddress} style={styles.change}>
              <Text variant="textLight12" style={styles.changeText}>
                {stringConstants.change}
              </Text>
            </Touchable>
          )}
        </View>
      )}
      <CheckoutButton title={payTitle(grandTotal)} isWorking={isPreparing || loading} onPress={goOn} />
    </View>
  );
}
