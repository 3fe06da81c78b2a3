import { useState } from 'react';
import { useAfterDelay } from '#/core/hooks/useAfterDelay';
import { getRouteParams, navigate, onScreenFocus } from '#/core/navigation';
import { useAppSelector, useAppStore } from '#/core/store';
import { afterPaint } from '#/core/utils/afterPaint';
import { navigationRoutes as routes } from '#/core/vocabulary';
import { setIsQuickComSelected } from '#/features/cart/cartSlice';
import { selectCartTotals } from '#/features/cart/prices';
import { useCheckoutStart } from '#/features/checkout/useCheckoutStart';
import { useOrderPress } from '#/features/checkout/useOrderPress';
import { choosePlace, deliverToAddress } from '#/features/delivery/choosePlace';
import { addressSections } from './addressRules';
import { navigateToEditAddress } from './components/AddressCard';
import type { AddressChoice, AddressId, DeliveryAddress } from './types';
import { useDeliveryCheck } from './useDeliveryCheck';
import { checkIsAddressValid, useUserPreferenceHook } from './useUserPreferenceHook';

type Preference = { currentAddress?: AddressChoice; preferredAddressId: AddressId };

const doubleTapTime = 600;

const isSaved = (address?: AddressChoice): address is DeliveryAddress => !!address?.id;
const hasId = (id?: AddressId) => (address: AddressChoice) => String(address.id) === String(id);

/** The cards of checkout's address step, the selected one, and where "Deliver Here" leads. */
export function useAddressStep() {
  const { fromCreator = false } = getRouteParams<'SavedAddress'>().params ?? {};
  const { dispatch, getState } = useAppStore();
  const list = useAppSelector((state) => state.savedAddress.savedAddressList);
  const isListed = useAppSelector((state) => state.savedAddress.fetchAddressSuccess);
  const isWaiting = useAppSelector((state) => state.clickPost.loading || state.savedAddress.loading);
  const startCheckout = useCheckoutStart({ fromScreen: 'SavedAddress' });
  const stored = useUserPreferenceHook();
  const checkDelivery = useDeliveryCheck(stored.preferredAddressId);
  // For a gig "Deliver Here" places the order, and it appears under the finger that pressed "Place Order".
  const isTooEarly = !useAfterDelay(doubleTapTime) && fromCreator;

  // A tap rewrites the stored preference. `layout` keeps the earlier one, so that no card moves under the finger.
  const [tap, setTap] = useState<{ id?: AddressId; layout: Preference }>();
  onScreenFocus(() => () => setTap(undefined));
  const layout = tap?.layout ?? stored;
  const { currentAddress } = layout;
  const preferred = list.find(hasId(layout.preferredAddressId));
  const { defaultAddress, others } = addressSections(list);
  others.sort((a, b) => Number(b === preferred) - Number(a === preferred));

  // The chosen address may be in the list that is still to come: no other takes its place until then.
  const isMissing = !tap && !!layout.preferredAddressId && !preferred && !isListed;
  const hasChoice = list.length > 0 && !isMissing;
  const preselected = hasChoice ? (currentAddress ?? preferred ?? defaultAddress ?? list[0]) : undefined;
  const selected = (tap && (list.find(hasId(tap.id)) ?? currentAddress)) ?? preselected;
  const takeBackQuickDelivery = () => dispatch(setIsQuickComSelected(null));

  function deliverToPlace({ address1: area, city, province: state, zip: pincode, ...place }: AddressChoice) {
    const { lat, long, isApproximate } = place;
    const check = { pincode, lat, long, isApproximate, defaultArea: { area, city, state, pincode } };
    return choosePlace(dispatch, 'pinCode', { ...check, showMultiAreaModal: false });
  }

  function handleAddressSelect(address: AddressChoice) {
    // Another one ends the press on "Deliver Here".
    if (address === selected && isDelivering) return;
    if (address !== selected) takeBackQuickDelivery();
    setTap({ id: address.id, layout });
    if (isSaved(address)) deliverToAddress(dispatch, address);
    else deliverToPlace(address);
  }

  function navigateToAddAddress(address?: AddressChoice) {
    // Saving any of these moves the delivery.
    if (!isSaved(address) || address === selected) takeBackQuickDelivery();
    navigateToEditAddress(address, selected?.id ?? '');
  }

  const [handleOnPressDeliverHere, isDelivering] = useOrderPress(async (press) => {
    await afterPaint();
    if (!press.goesOn()) return;
    if (!isSaved(selected) || !checkIsAddressValid(selected)) return navigateToAddAddress(selected);
    press.deliverTo(selected);
    if (!(await checkDelivery(press))) return;
    const saved = press.address();
    if (saved && !checkIsAddressValid(saved, selectCartTotals(getState()).hasQuickComProducts)) {
      return navigateToAddAddress(saved);
    }
    if (fromCreator) return saved && navigate(routes.CreatorsPaymentPending, { defaultAddress: saved });
    await startCheckout(press);
  }, !fromCreator);

  return {
    sections: stored.loading ? { others: [] } : { currentAddress, defaultAddress, others },
    selected,
    isWorking: isDelivering || isWaiting || isMissing || stored.loading || isTooEarly,
    handleAddressSelect,
    navigateToAddAddress,
    handleOnPressDeliverHere,
  };
}
