import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { addFirebaseEvent, addFirebaseScreen, eventName, screenName } from '#/core/analytics';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { goBack, navigate } from '#/core/navigation';
import { dispatchAndWait, useAppSelector, useAppStore } from '#/core/store';
import { deliverToAddress, startChoice } from '#/features/delivery/choosePlace';
import { blankAddress } from './addressApi';
import type { AddressField } from './addressRules';
import { deleteAddress, getCityState, postNewAddress, postNewAddressSuccess } from './newAddressSlice';
import { afterSave, reportFailedSave } from './saveOutcome';
import type { AddressChoice, EditAddressRoute } from './types';
import { selectRecipient, useUserPreferenceHook } from './useUserPreferenceHook';

/** The data of the address form without a map: typed fields, the pincode's lookup and the save. */
export function usePincodeForm({ savedAddress, fromModifyAddress, addAddress }: EditAddressRoute) {
  const navigation = useNavigation();
  const store = useAppStore();
  const { dispatch, getState } = store;
  const recipient = useAppSelector(selectRecipient);
  const lookup = useAppSelector((state) => state.newAddress);
  const { currentAddress } = useUserPreferenceHook();
  const [typed, setTyped] = useState<Partial<AddressChoice>>({});

  const start: AddressChoice = savedAddress ?? {
    ...blankAddress,
    ...recipient,
    ...currentAddress,
    default: true,
  };
  const { zip } = { ...start, ...typed };
  const isLookedUp = !!zip && lookup.lookupZip === zip;
  const areas = isLookedUp ? lookup.zipData : [];
  // Another pincode is another place: the old locality and position must not be saved with it.
  const place = zip !== start.zip && {
    address1: '',
    city: areas[0]?.district ?? '',
    province: areas[0]?.state ?? '',
    lat: undefined,
    long: undefined,
  };
  const record: AddressChoice = { ...start, ...place, ...typed };

  useEffect(() => {
    addFirebaseEvent(eventName.ADDRESS_FROM_OPEN);
    addFirebaseScreen(screenName.Address_Form);
  }, []);
  useEffect(() => {
    if (zip.length === 6) dispatch(getCityState({ zip }));
  }, [zip, dispatch]);

  function handleChange(field: AddressField, text: string) {
    if (field !== 'zip') setTyped((old) => ({ ...old, [field]: text }));
    else if (text !== zip) setTyped(({ address1, city, ...kept }) => ({ ...kept, zip: text }));
  }

  const [postAddressData, isSaving] = useSingleFlight(async () => {
    const choice = startChoice(store, savedAddress?.id);
    const jwtToken = getState().login.loginAccessToken;
    const outcome = await dispatchAndWait(dispatch, postNewAddress({ params: record, jwtToken }));
    if (outcome.status === 'failure') reportFailedSave(outcome.error, record);
    if (outcome.status !== 'success' || !postNewAddressSuccess.match(outcome.action)) return;
    const id = outcome.action.payload.address_id;
    const saved = { ...record, id };
    if (!choice.isOutdated()) deliverToAddress(dispatch, saved, choice.press);
    // This request always creates, so an edit deletes the old address afterwards. Until then it can still be chosen.
    const oldId = savedAddress?.id;
    if (oldId && String(oldId) !== String(id)) {
      dispatchAndWait(dispatch, deleteAddress({ id: oldId, jwtToken })).then(({ status }) => {
        const isChosen = String(getState().clickPost.chosenAddressId) === String(oldId);
        if (status === 'success' && isChosen) deliverToAddress(dispatch, saved);
      });
    }
    await afterSave(dispatch, getState(), saved);
    if (!navigation.isFocused()) return;
    goBack();
    navigate(fromModifyAddress || addAddress ? 'ModifyAddress' : 'SavedAddress');
  });

  const isLookingUp = isLookedUp && lookup.isGetAreaInfoLoading;
  const isUnserved = isLookedUp && !lookup.pincodeServicable;
  return {
    record,
    localities: areas.map((area) => area.postalLocation).filter(Boolean),
    isLookingUp,
    isUnserved,
    hasLookupFailed: isLookedUp && !isLookingUp && !isUnserved && !areas.length,
    lookUp: () => dispatch(getCityState({ zip })),
    handleChange,
    setDefault: (isDefault: boolean) => setTyped((old) => ({ ...old, default: isDefault })),
    postAddressData,
    isSaving,
  };
}
