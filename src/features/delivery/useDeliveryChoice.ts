import { useEffect, useRef, useState } from 'react';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useLatest } from '#/core/hooks/useLatest';
import { watchScreen } from '#/core/navigation';
import { checkPermissions } from '#/core/permissions';
import { type Outcome, useAppSelector, useAppStore } from '#/core/store';
import type { AddressId, DeliveryAddress } from '#/features/address/types';
import { showAlert } from '#/platform/showAlert';
import { choosePlace, deliverToAddress } from './choosePlace';
import { keepEstimate } from './clickPostSlice';
import { readStoredPlace } from './storedPlace';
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
  const area = useAppSelector((state) => state.global.deliveryPromiseArea);
  const isPromised = useAppSelector((state) => !!state.global.pinCode) && !!area;
  const [isLocating, setLocating] = useState(false);
  /** The saved address that is chosen. Read ahead, so that a press starts its check at once. */
  const chosenId = useRef<AddressId>(undefined);
  // A new area signals a write.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => {
    readStoredPlace().then(({ preferred_address_id }) => {
      chosenId.current = preferred_address_id;
    });
  }, [area]);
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
    const there = addresses.filter(({ zip }) => zip === pincode);
    const address = there.find(({ id }) => String(id) === String(chosenId.current)) ?? there[0];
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
