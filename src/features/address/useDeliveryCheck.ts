import { isOld, useAppStore } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { selectCartTotals } from '#/features/cart/prices';
import { canAllGoStandard } from '#/features/cart/stock';
import { checkoutTexts } from '#/features/checkout/checkoutTexts';
import type { OrderPress } from '#/features/checkout/useOrderPress';
import { deliverToAddress, renewEstimate } from '#/features/delivery/choosePlace';
import { fetchEstimatedDeliveryDate } from '#/features/delivery/clickPostSlice';
import { showAlert } from '#/platform/showAlert';
import type { AddressId } from './types';

/**
 * The bag's quick-delivery flags and the shipping page go by the last delivery check, which may be old, have failed
 * or been for another place. The returned function repeats it where needed, and resolves to whether checkout can go on.
 */
export function useDeliveryCheck(preferredAddressId: AddressId) {
  const store = useAppStore();
  const { dispatch, getState } = store;

  return async function checkDelivery(press: OrderPress): Promise<boolean> {
    const address = press.address();
    if (!address) return false;
    const { global, clickPost } = getState();
    const isChosen = String(address.id) === String(preferredAddressId) && global.pinCode === address.zip;
    const isChecked = isChosen && clickPost.clickPostData !== null && !clickPost.loading;
    if (isChecked && !isOld(store, fetchEstimatedDeliveryDate({}))) return true;
    const { status } = await (isChosen ? renewEstimate : deliverToAddress)(dispatch, address);
    if (!press.goesOn()) return false;
    // A newer check of the same address has replaced this one.
    if (status === 'dropped') return checkDelivery(press);
    if (status === 'success') return true;
    const { isUnserved } = getState().clickPost;
    // Without a verdict, the shipping page asks another service how the goods can come.
    const isRefused = isUnserved && selectCartTotals(getState()).hasQuickComProducts;
    if (!isRefused && canAllGoStandard(getState())) return true;
    if (isUnserved) showAlert(stringConstants.CheckoutPinServicableError);
    else showAlert(checkoutTexts.notStarted, checkoutTexts.checkConnection);
    return false;
  };
}
