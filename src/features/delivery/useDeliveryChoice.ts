import { useEffect, useState } from 'react';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useLatest } from '#/core/hooks/useLatest';
import { watchScreen } from '#/core/navigation';
import { checkPermissions } from '#/core/permissions';
import { type Outcome, useAppSelector, useAppStore } from '#/core/store';
import type { DeliveryAddress } from '#/features/address/types';
import { showAlert } from '#/platform/showAlert';
import { choosePlace, deliverToAddress } from './choosePlace';
import { keepEstimate } from './clickPostSlice';
import { useLocationService } from './useLocationService';

const isChosen = (outcome?: Outcome) => outcome?.status === 'success' && !keepEstimate.match(outcome.action);

/**
 * Chooses a saved address, a pincode or the device position. `onDone` is called once the place is serviceable; the panel
 * shows why a check was refused or failed.
 */
export function useDeliveryChoice(onDone?: () => void) {
  const { dispatch } = useAppStore();
  const { getLocation } = useLocationService();
  const addresses = useAppSelector((state) => state.savedAddress.savedAddressList);
  const isPromised = useAppSelector((state) => !!state.global.pinCode && !!state.global.deliveryPromiseArea);
  const [isLocating, setLocating] = useState(false);
  /** Undefined once the panel has closed. */
  const panel = useLatest<{ onDone?: () => void } | undefined>({ onDone });
  useEffect(
    () => () => {
      panel.current = undefined;
    },
    [panel],
  );
  const done = () => panel.current?.onDone?.();

  async function finish(check: Promise<Outcome>) {
    if (isChosen(await check)) done();
  }
  const chooseAddress = (address: DeliveryAddress) => finish(deliverToAddress(dispatch, address));

  function choosePincode(pincode: string) {
    addFirebaseEvent(eventName.home_submit_pincode);
    if (isPromised) addFirebaseEvent(eventName.home_tap_edit_delivery_checker);
    const address = addresses.find(({ zip }) => zip === pincode);
    return address ? chooseAddress(address) : finish(choosePlace(dispatch, 'pinCode', { pincode }));
  }

  async function chooseDevice() {
    const isInFront = watchScreen();
    setLocating(true);
    const outcome = await getLocation();
    setLocating(false);
    if (isChosen(outcome)) return done();
    if (outcome && outcome.status !== 'success') return;
    // After a refusal the shopper has been shown where to allow it.
    if (!(await checkPermissions('location'))) return done();
    if (panel.current && isInFront()) showAlert('We could not find you', 'Enter your pincode instead.');
  }

  return { chooseAddress, choosePincode, chooseDevice, isLocating };
}
