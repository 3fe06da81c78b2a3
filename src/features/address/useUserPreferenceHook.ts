import { useFocusEffect } from '@react-navigation/native';
import { createSelector } from '@reduxjs/toolkit';
import { useCallback, useMemo, useState } from 'react';
import { getLocalStorageItem } from '#/core/storage';
import { type RootState, useAppSelector } from '#/core/store';
import type { CurrentAddress } from '#/core/utils/places';
import { keysOfAsyncStorage as keys } from '#/core/vocabulary';
import { readStoredPlace } from '#/features/delivery/storedPlace';
import { withDefaults } from '#/net/shape';
import { blankAddress } from './addressApi';
import type { AddressChoice, AddressId } from './types';

const requiredFields = ['address1', 'address2', 'city', 'name', 'phone', 'province', 'zip'] as const;

/** Whether an order can be delivered to the address. Quick delivery (`needsGeo`) also needs its position. */
export const checkIsAddressValid = (address: Partial<AddressChoice> | null | undefined, needsGeo = false) =>
  !!address &&
  requiredFields.every((field) => address[field]) &&
  (!needsGeo || (!!address.lat && !!address.long));

/** The shopper's own name and number, with which a new address starts. */
export const selectRecipient = createSelector(
  ({ login }: RootState) => login.customersData.first_name || login.registerName,
  ({ login }: RootState) => login.loginMobileNumber || login.customersData.phone || '',
  (name, phone) => ({ name, phone: phone.slice(-10) }),
);

type Preference = { preferredAddressId: AddressId; place?: CurrentAddress };

async function fetchUserAddressPreference(): Promise<Preference> {
  const { preference, preferred_address_id: preferredAddressId = '' } = await readStoredPlace();
  if (!preference) return { preferredAddressId: '' };
  if (preference === keys.default) return { preferredAddressId };
  const place = withDefaults(await getLocalStorageItem<CurrentAddress>(keys.address), blankAddress);
  return place.zip ? { preferredAddressId, place } : { preferredAddressId: '' };
}

/** Where the shopper last chose to have things delivered: a saved address, or a place that is not saved yet. */
export function useUserPreferenceHook() {
  const area = useAppSelector((state) => state.global.deliveryPromiseArea);
  const location = useAppSelector((state) => state.global.location);
  const recipient = useAppSelector(selectRecipient);
  const [preference, setPreference] = useState<Preference>();

  // Storage has no change events; a return to the screen and a new area signal a write.
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: see above
    useCallback(() => {
      let isCurrent = true;
      fetchUserAddressPreference().then((stored) => isCurrent && setPreference(stored));
      return () => {
        isCurrent = false;
      };
    }, [area]),
  );

  const place = preference?.place;
  const currentAddress = useMemo<AddressChoice | undefined>(
    () => place && { ...place, ...recipient, lat: location?.lat, long: location?.lon },
    [place, recipient, location],
  );

  return {
    currentAddress,
    preferredAddressId: preference?.preferredAddressId ?? '',
    /** True until the first read has ended. */
    loading: !preference,
    checkIsAddressValid,
  };
}
