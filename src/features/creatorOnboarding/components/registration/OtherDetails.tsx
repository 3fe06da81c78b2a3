/*
 * Collects age, gender and location, and fills in city and state from the pincode. Each edit of
 * the pincode clears both, then looks the code up in the store or, failing that, over the network.
 * The answer is used only if the form still holds the same code.
 */
import { useContext } from 'react';
import { View } from 'react-native';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { validateInput } from '#/core/utils/validation';
import { logFailure } from '#/net';
import { TextInput } from '#/ui';
import { selectCreatorMetaData } from '../../creatorMetaData';
import { getCityState } from '../../creatorRegistrationApi';
import { setZipData, updateFormData } from '../../creatorRegistrationSlice';
import { creatorRegistrationStyles } from './CreatorRegistrationStyles';
import { FieldHeading, OptionField, TypedField, WizardContext } from './RegistrationFields';

export function OtherDetails() {
  const styles = creatorRegistrationStyles(usePalette());
  const { dispatch, getState } = useAppStore();
  const { setError } = useContext(WizardContext);
  const { reg_page, form_data: texts } = useAppSelector(selectCreatorMetaData);
  const form = useAppSelector((state) => state.creatorRegistration.formData);

  // Finds the first area of a pincode and stores it for later lookups. A failed request and an
  // empty answer both give undefined and store nothing, so leaving the field again retries.
  async function fetchCityState(pincode: string) {
    try {
      const [area] = await getCityState(pincode);
      if (area) dispatch(setZipData({ [pincode]: area }));
      return area;
    } catch (error) {
      logFailure('creator pincode', error);
      return undefined;
    }
  }

  // Runs after each edit as well as on blur. A code that does not pass the check is left unflagged
  // here, so the user is not interrupted while typing.
  async function handleZipBlur(pincode: string) {
    if (!validateInput('zip', pincode)) return;
    const area = getState().creatorRegistration.zipData[pincode] ?? (await fetchCityState(pincode));
    // The code may have changed during the request. If 560001 answers after the user has typed
    // 560002, its area stays stored but must not fill the form.
    if (getState().creatorRegistration.formData.pincode !== pincode) return;
    if (area) dispatch(updateFormData({ city: area.district, state: area.state }));
    setError('pincode', area ? undefined : texts.pincode_error_message);
  }

  function changePincode(pincode: string) {
    // City and state are emptied with the same update, so they never describe the previous pincode
    // while the new one is looked up.
    dispatch(updateFormData({ pincode, city: '', state: '' }));
    handleZipBlur(pincode);
  }

  return (
    <>
      <OptionField field="age" label={texts.age_label} />
      <OptionField field="gender" label={texts.gender_label} />
      <FieldHeading>{reg_page.location_title}</FieldHeading>
      <TypedField
        field="pincode"
        label={texts.pincode_label}
        digits="pincode"
        onChangeValue={changePincode}
        handleOnBlur={() => handleZipBlur(form.pincode)}
      />
      <View style={styles.pair}>
        <TextInput
          editable={false}
          label={texts.city_label}
          value={form.city}
          mainContainerStyle={styles.half}
        />
        <TextInput
          editable={false}
          label={texts.state_label}
          value={form.state}
          mainContainerStyle={styles.half}
        />
      </View>
    </>
  );
}
