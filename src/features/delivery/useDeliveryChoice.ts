import { useEffect, useRef, useState } from 'react';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useLatest } from '#/core/hooks/useLatest';
import { checkPermissions } from '#/core/permissions';
import { setMultiItemToLocalStorage } from '#/core/storage';
import { useAppSelector, useAppStore } from '#/core/store';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import type { DeliveryAddress } from '#/features/address/types';
import { showAlert } from '#/platform/showAlert';
import { fetchEstimatedDeliveryDate } from './clickPostSlice';
import { deliverToAddress } from './deliverToAddress';
import { useLocationService } from './useLocationService';

/** Chooses a saved address, a pincode or the device position. `onDone` is called once the place is serviceable. */
export function useDeliveryChoice(onDone?: () => void) {
  const { dispatch, getState } = useAppStore();
  const { getLocation } = useLocationService();
  const addresses = useAppSelector((state) => state.savedAddress.savedAddressList);
  const isPromised = useAppSelector((state) => !!state.global.pinCode && !!state.global.deliveryPromiseArea);
  const isChecking = useAppSelector((state) => state.clickPost.loading);
  const isRefused = useAppSelector((state) => state.clickPost.isError);

  const [isLocating, setLocating] = useState(false);
  const isAwaited = useRef(false);
  const done = useLatest(onDone);
  useEffect(() => {
    if (isChecking || !isAwaited.current) return;
    isAwaited.current = false;
    if (!isRefused) done.current?.();
  }, [isChecking, isRefused, done]);

  function chooseAddress(address: DeliveryAddress) {
    isAwaited.current = true;
    deliverToAddress(dispatch, address);
  }

  function choosePincode(pincode: string) {
    addFirebaseEvent(eventName.home_submit_pincode);
    if (isPromised) addFirebaseEvent(eventName.home_tap_edit_delivery_checker);
    const address = addresses.find(({ zip }) => zip === pincode);
    if (address) return chooseAddress(address);
    isAwaited.current = true;
    // Stored so that the next launch checks the same place.
    setMultiItemToLocalStorage(keysOfAsyncStorage.app, {
      preference: keysOfAsyncStorage.pinCode,
      preferred_address_id: '',
    });
    dispatch(fetchEstimatedDeliveryDate({ pincode }));
  }

  async function chooseDevice() {
    const { checks } = getState().clickPost;
    setLocating(true);
    await getLocation();
    setLocating(false);
    const { clickPost } = getState();
    isAwaited.current = clickPost.loading;
    if (clickPost.checks !== checks) return;
    // After a refusal the shopper has been shown where to allow it.
    if (await checkPermissions('location')) showAlert('We could not find you', 'Enter your pincode instead.');
    else done.current?.();
  }

  return { chooseAddress, choosePincode, chooseDevice, isLocating };
}
