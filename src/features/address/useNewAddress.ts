import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { addFirebaseEvent, addFirebaseScreen, eventName, screenName } from '#/core/analytics';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { getRouteParams, goBack } from '#/core/navigation';
import { useAppSelector, useAppStore } from '#/core/store';
import { choosePlace, startChoice } from '#/features/delivery/choosePlace';
import type { Position } from '#/features/delivery/types';
import { logFailure } from '#/net';
import { NewAddressApi } from './NewAddressApi';
import { afterSave, reportFailedSave } from './saveOutcome';
import type { PlaceDetails, ResolvedLocation } from './types';
import { type DevicePosition, useDevicePosition } from './useDevicePosition';
import { usePin } from './usePin';
import { selectRecipient } from './useUserPreferenceHook';

export type AddressData = { name: string; phone: string; address: string };

/** The data of the map form: pin, device position, typed fields and the save. */
export function useNewAddress(isSearchOpen: boolean) {
  const { savedAddress: given, needEdd = true } = getRouteParams<'NewAddressPage'>().params ?? {};
  // Around an approximate position the shopper sets the pin, as in a new form.
  const savedAddress = given?.isApproximate ? undefined : given;
  const navigation = useNavigation();
  const store = useAppStore();
  const { dispatch, getState } = store;
  const recipient = useAppSelector(selectRecipient);
  const hasDefault = useAppSelector((state) => !!state.savedAddress.defaultAddress);
  // Until the shopper has said so: the list of addresses can arrive after the form has opened.
  const [chosenDefault, setIsChecked] = useState<boolean>();
  const isChecked = chosenDefault ?? (!!savedAddress?.default || !hasDefault);
  const [typed, setTyped] = useState<Partial<AddressData>>({});
  // The customer's details can arrive after the form has opened.
  const addressData: AddressData = {
    name: savedAddress?.name || recipient.name,
    phone: (savedAddress?.phone || recipient.phone).slice(-10),
    address: savedAddress?.address2 ?? '',
    ...typed,
  };
  /** What a found place has put into the flat line. */
  const foundLine = useRef('');
  const setField = (field: keyof AddressData, value: string) =>
    setTyped((old) => ({ ...old, [field]: value }));

  const pin = usePin(savedAddress);
  const device = useDevicePosition((position) => {
    if (!savedAddress && !pin.isSet) goTo(position);
  }, isSearchOpen);
  function goTo(position: DevicePosition, onResolved?: () => void) {
    if (position.isExact) pin.moveTo(position, onResolved);
    else pin.showArea(position);
  }

  useEffect(() => {
    addFirebaseEvent(eventName.ADDRESS_FROM_OPEN);
    addFirebaseScreen(screenName.Address_Form);
  }, []);

  /** The flat line belonged to the previous place, unless it was typed after the move. */
  const dropOldLine = () =>
    setTyped((now) => (now.address === typed.address ? { ...now, address: '' } : now));

  const [createAddress, createLoading] = useSingleFlight(
    async ({ lat, lon: long }: Position, location: ResolvedLocation) => {
      const choice = startChoice(store, savedAddress?.id);
      setIsChecked(isChecked);
      const { address, pincode, city, state } = location;
      const record = {
        id: savedAddress?.id ?? '',
        name: addressData.name,
        phone: addressData.phone,
        lat,
        long,
        address1: address,
        address2: addressData.address,
        zip: pincode,
        city,
        province: state,
        default: isChecked,
      };
      try {
        const token = getState().login.loginAccessToken;
        const { address_id } = await NewAddressApi.createAddress({ ...record, email: null }, token);
        record.id = address_id;
        // The shopper may have left the form, and chosen this address or another.
        const isPlace = needEdd || String(getState().clickPost.chosenAddressId) === String(address_id);
        if (isPlace && !choice.isOutdated()) {
          const defaultArea = { area: address, city, state, pincode };
          const check = { pincode, lat, long, defaultArea, isAreaInfoRequired: false };
          choosePlace(dispatch, 'default', { ...check, showMultiAreaModal: false }, address_id, choice.press);
        }
      } catch (error) {
        logFailure('save address', error);
        return reportFailedSave(error, record);
      }
      await afterSave(dispatch, getState(), record);
      if (navigation.isFocused()) goBack();
    },
  );

  return {
    savedAddress,
    pin,
    device,
    addressData,
    setField,
    isChecked,
    setIsChecked,
    createAddress,
    createLoading,
    onMapMoved: (position: Position) => pin.throttledGetAddressByCoordinates(position, dropOldLine),
    async goToDevice() {
      const hasMoved = pin.watchMoves();
      const position = device.userLocation ?? (await device.turnOn());
      if (position && !hasMoved()) goTo(position, device.userLocation ? dropOldLine : undefined);
    },
    pickPlace(place: PlaceDetails & { name: string }) {
      pin.place({ lat: place.location.lat, lon: place.location.lng }, place);
      if (typed.address?.trim() && typed.address !== foundLine.current) return;
      foundLine.current = place.name.slice(0, 100);
      setField('address', foundLine.current);
    },
  };
}

export type NewAddressForm = ReturnType<typeof useNewAddress>;
