import { useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { Tooltip } from '#/ui';
import { fieldError } from '../addressRules';
import { AddressInput, DefaultChoice, SaveButton } from '../components/AddressFields';
import { MapViewComponent } from '../components/MapViewComponent';
import { NewAddressHeader } from '../components/NewAddressHeader';
import { NoLocation } from '../components/NoLocation';
import { newAddressPageStyles } from '../components/newAddressPageStyles';
import { PinSummary } from '../components/PinSummary';
import { SearchModal } from '../components/SearchModal';
import { logSavePress } from '../saveOutcome';
import { type AddressData, type NewAddressForm, useNewAddress } from '../useNewAddress';

function missingLocation({ locationData, currentLocation }: NewAddressForm['pin']) {
  const parts = {
    Address: locationData?.address,
    Pincode: locationData?.pincode,
    City: locationData?.city,
    State: locationData?.state,
    Location: currentLocation?.lat && currentLocation.lon,
  };
  const [missing] = Object.entries(parts).find(([, value]) => !value) ?? [];
  return missing && `${missing} not found. Please adjust pin and retry`;
}

function missingField({ name, phone, address }: AddressData) {
  const [missing] =
    Object.entries({ Name: name, Phone: phone, Address: address }).find(([, value]) => !value.trim()) ?? [];
  return missing && `${missing} not found. Please enter ${missing.toLowerCase()}`;
}

/** Adds or edits an address with a pin on the map. */
export function NewAddressPage() {
  const styles = newAddressPageStyles(usePalette());
  const [isSearchOpen, setSearchOpen] = useState(false);
  const form = useNewAddress(isSearchOpen);
  const { pin, device, addressData } = form;
  const scroller = useRef<ScrollView>(null);
  const [showErrors, setShowErrors] = useState(false);
  const [tooltip, setTooltip] = useState('');
  // It may say that the address was not found.
  useEffect(() => {
    if (pin.locationData) setTooltip('');
  }, [pin.locationData]);

  const errors = {
    address: fieldError('address2', addressData.address),
    name: fieldError('name', addressData.name),
    phone: addressData.phone ? fieldError('phone', addressData.phone) : stringConstants.phoneNumberError,
  };

  const field = (name: keyof AddressData) => ({
    value: addressData[name],
    problem: showErrors ? errors[name] : '',
    onChangeValue(value: string) {
      setShowErrors(false);
      setTooltip('');
      form.setField(name, value);
    },
  });

  function save() {
    logSavePress();
    const locationProblem = missingLocation(pin);
    if (locationProblem) addFirebaseEvent(eventName.ADDRESS_MISSING_FIELD);
    const hasErrors = Object.values(errors).some(Boolean);
    setShowErrors(hasErrors);
    setTooltip(locationProblem || missingField(addressData) || '');
    if (locationProblem || !pin.currentLocation || !pin.locationData) return;
    if (hasErrors) scroller.current?.scrollToEnd();
    else form.createAddress(pin.currentLocation, pin.locationData);
  }

  const openSearch = () => setSearchOpen(true);
  const hasNoLocation =
    device.status === 'refused' && !pin.currentLocation && !pin.locationData && pin.lookup === 'none';

  return (
    <View style={styles.page}>
      {hasNoLocation ? (
        <NoLocation onEnable={device.turnOn} openSearchModal={openSearch} />
      ) : (
        <>
          <NewAddressHeader callback={openSearch} />
          <ScrollView ref={scroller} keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
            <MapViewComponent form={form} />
            <PinSummary form={form} />
            <AddressInput label="Flat No, Building Name" maxLength={100} hasCounter {...field('address')} />
            <AddressInput label="Name" maxLength={30} {...field('name')} />
            <AddressInput label="Phone" digits="phone" {...field('phone')} />
            <DefaultChoice isChecked={form.isChecked} onChange={form.setIsChecked} />
          </ScrollView>
          <Tooltip
            key={tooltip}
            content={tooltip}
            autoShow={!!tooltip}
            showArrow={false}
            position="right"
            duration={5000}
            callback={() => setTooltip('')}
          >
            <SaveButton isBusy={pin.lookup === 'running' || form.createLoading} onPress={save} />
          </Tooltip>
        </>
      )}
      <SearchModal
        isOpen={isSearchOpen}
        onClose={() => setSearchOpen(false)}
        onResultPress={form.pickPlace}
      />
    </View>
  );
}
