import { useEffect, useRef } from 'react';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { fetchEstimatedDeliveryDate } from '#/core/delivery/clickPostSlice';
import { useLatest } from '#/core/hooks/useLatest';
import { useLocationService } from '#/core/hooks/useLocationService';
import { setMultiItemToLocalStorage } from '#/core/storage';
import { useAppDispatch, useAppSelector } from '#/core/store';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { type DeliveryAddress } from '#/features/address/types';

/** The next start asks for the same place again. */
const prefer = (preference: string, preferred_address_id: DeliveryAddress['id'] = '') =>
  setMultiItemToLocalStorage(keysOfAsyncStorage.app, { preference, preferred_address_id });

/** The three ways to say where to deliver. `onDone` hears that the place is chosen and can be delivered to. */
export function useDeliveryChoice(onDone?: () => void) {
  const dispatch = useAppDispatch();
  const { getLocation } = useLocationService();
  const addresses = useAppSelector((state) => state.savedAddress.savedAddressList);
  const isPromised = useAppSelector((state) => !!state.global.pinCode && !!state.global.deliveryPromiseArea);
  const isChecking = useAppSelector((state) => state.clickPost.loading);
  const isRefused = useAppSelector((state) => state.clickPost.isError);

  const isAwaited = useRef(false);
  const done = useLatest(onDone);
  useEffect(() => {
    if (isChecking || !isAwaited.current) return;
    isAwaited.current = false;
    if (!isRefused) done.current?.();
  }, [isChecking, isRefused, done]);

  function chooseAddress(address: DeliveryAddress) {
    isAwaited.current = true;
    prefer(keysOfAsyncStorage.default, address.id);
    dispatch(
      fetchEstimatedDeliveryDate({
        pincode: address.zip,
        lat: address.lat,
        long: address.long,
        prevAddress: address,
        showMultiAreaModal: false,
        isAreaInfoRequired: false,
      }),
    );
  }

  function choosePincode(pincode: string) {
    addFirebaseEvent(eventName.home_submit_pincode);
    if (isPromised) addFirebaseEvent(eventName.home_tap_edit_delivery_checker);
    const address = addresses.find(({ zip }) => zip === pincode);
    if (address) return chooseAddress(address);
    isAwaited.current = true;
    prefer(keysOfAsyncStorage.pinCode);
    dispatch(fetchEstimatedDeliveryDate({ pincode }));
  }

  /** The position itself comes later than the shopper's permission, or never. */
  async function chooseDevice() {
    await getLocation();
    done.current?.();
  }

  return { chooseAddress, choosePincode, chooseDevice };
}
