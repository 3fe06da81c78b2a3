import { useNavigation } from '@react-navigation/native';
import { isOld, useAppStore } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { selectCartTotals } from '#/features/cart/prices';
import { canAllGoStandard } from '#/features/cart/stock';
import { checkoutTexts } from '#/features/checkout/checkoutTexts';
import { deliverToAddress, renewEstimate } from '#/features/delivery/choosePlace';
import { fetchEstimatedDeliveryDate } from '#/features/delivery/clickPostSlice';
import { showAlert } from '#/platform/showAlert';
import type { AddressId, DeliveryAddress } from './types';

/**
 * The bag's quick-delivery flags and the shipping page go by the last delivery check, which may be old, have failed
 * or been for another place. The returned function repeats it where needed, and resolves to whether checkout can go on.
 */
export function useDeliveryCheck(preferredAddressId: AddressId) {
  const navigation = useNavigation();
  const store = useAppStore();
  const { dispatch, getState } = store;

  return async function checkDelivery(address: DeliveryAddress) {
    const { global, clickPost } = getState();
    const isChosen = String(address.id) === String(preferredAddressId) && global.pinCode === address.zip;
    const isChecked = isChosen && clickPost.clickPostData !== null && !clickPost.loading;
    if (isChecked && !isOld(store, fetchEstimatedDeliveryDate({}))) return true;
    const { status } = await (isChosen ? renewEstimate : deliverToAddress)(dispatch, address);
    if (!navigation.isFocused()) return false;
    const needsCheck = selectCartTotals(getState()).hasQuickComProducts || !canAllGoStandard(getState());
    if (status === 'success' || !needsCheck) return true;
    if (getState().clickPost.isUnserved) showAlert(stringConstants.CheckoutPinServicableError);
    else showAlert(checkoutTexts.notStarted, checkoutTexts.checkConnection);
    return false;
  };
}
