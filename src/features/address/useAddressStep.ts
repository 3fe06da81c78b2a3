import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useAfterDelay } from '#/core/hooks/useAfterDelay';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { getRouteParams, goBack, navigate, onScreenFocus } from '#/core/navigation';
import { useAppSelector, useAppStore } from '#/core/store';
import { afterPaint } from '#/core/utils/afterPaint';
import { navigationRoutes as routes } from '#/core/vocabulary';
import { setIsQuickComSelected, setShowOOSErrorToast } from '#/features/cart/cartSlice';
import { selectCartTotals } from '#/features/cart/prices';
import { useCheckoutStart } from '#/features/checkout/useCheckoutStart';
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
  const navigation = useNavigation();
  const list = useAppSelector((state) => state.savedAddress.savedAddressList);
  const isListed = useAppSelector((state) => state.savedAddress.fetchAddressSuccess);
  const isWaiting = useAppSelector((state) => state.clickPost.loading || state.savedAddress.loading);
  const { startCheckout, isBusy } = useCheckoutStart('SavedAddress');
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
  const selected = tap ? (list.find(hasId(tap.id)) ?? currentAddress) : preselected;
  const takeBackQuickDelivery = () => dispatch(setIsQuickComSelected(null));

  function deliverToPlace({ address1: area, city, province: state, zip: pincode, ...place }: AddressChoice) {
    const { lat, long, isApproximate } = place;
    const check = { pincode, lat, long, isApproximate, defaultArea: { area, city, state, pincode } };
    return choosePlace(dispatch, 'pinCode', { ...check, showMultiAreaModal: false });
  }

  function handleAddressSelect(address: AddressChoice) {
    if (isBusy || isDelivering) return;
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

  const [handleOnPressDeliverHere, isDelivering] = useSingleFlight(async () => {
    await afterPaint();
    if (!navigation.isFocused()) return;
    if (!isSaved(selected) || !checkIsAddressValid(selected)) return navigateToAddAddress(selected);
    if (!(await checkDelivery(selected))) return;
    const { hasQuickComProducts, hasOOSProducts } = selectCartTotals(getState());
    if (!checkIsAddressValid(selected, hasQuickComProducts)) return navigateToAddAddress(selected);
    if (fromCreator) return navigate(routes.CreatorsPaymentPending, { defaultAddress: selected });
    if (hasOOSProducts) {
      dispatch(setShowOOSErrorToast(true));
      return goBack();
    }
    if (hasQuickComProducts) return navigate(routes.Shipping);
    // Not awaited: an order paid from the wallet keeps this pending while its own page is open.
    startCheckout(selected);
  });

  return {
    sections: stored.loading ? { others: [] } : { currentAddress, defaultAddress, others },
    selected,
    isWorking: isBusy || isDelivering || isWaiting || isMissing || stored.loading || isTooEarly,
    handleAddressSelect,
    navigateToAddAddress,
    handleOnPressDeliverHere,
  };
}
