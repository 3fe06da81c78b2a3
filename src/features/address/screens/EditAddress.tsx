import { useState } from 'react';
import { ActivityIndicator, ScrollView, View } from 'react-native';
import { getRouteParams } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { stringConstants as texts } from '#/core/vocabulary';
import { CheckoutProgressBar } from '#/features/checkout/components/CheckoutProgressBar';
import { Text, Touchable } from '#/ui';
import { useTitle } from '#/ui/hooks/useTitle';
import { type AddressField, fieldError } from '../addressRules';
import { AddressInput, DefaultChoice, SaveButton } from '../components/AddressFields';
import { logSavePress } from '../saveOutcome';
import { usePincodeForm } from '../usePincodeForm';
import { editAddressPageStyles } from './editAddressPageStyles';

const fields: AddressField[] = ['name', 'phone', 'zip', 'address2', 'address1', 'city', 'province'];

/** Adds or edits an address by its pincode, without a map. */
export function EditAddress() {
  const palette = usePalette();
  const styles = editAddressPageStyles(palette);
  const params = getRouteParams<'EditAddress'>().params ?? {};
  const title = params.savedAddress ? texts.editAddress : texts.checkout;
  useTitle(params.addAddress ? texts.addAddress : title);
  const isFirstOrder = useAppSelector((state) => state.login.setRegistered);
  const form = usePincodeForm(params);
  const { record } = form;
  const [showErrors, setShowErrors] = useState(false);
  const [showSuggestions, setShowSuggestions] = useState(false);

  const field = (name: AddressField) => ({
    value: record[name],
    problem: showErrors ? fieldError(name, record[name]) : '',
    handleOnFocus: () => setShowSuggestions(name === 'address1'),
    onChangeValue(text: string) {
      setShowErrors(false);
      if (name === 'address1') setShowSuggestions(true);
      form.handleChange(name, text);
    },
  });

  function save() {
    logSavePress();
    const hasErrors = fields.some((name) => fieldError(name, record[name]));
    setShowErrors(hasErrors);
    if (!hasErrors) form.postAddressData();
  }

  function handleItemSelect(locality: string) {
    field('address1').onChangeValue(locality);
    setShowSuggestions(false);
  }

  const zip = field('zip');
  const lookupProblem =
    (form.isUnserved && texts.zipNotServicableError) ||
    (form.hasLookupFailed && 'Could not look up this pincode.');
  const suggestions = form.localities.filter((name) =>
    name.toLowerCase().includes(record.address1.toLowerCase()),
  );

  return (
    <View style={styles.page}>
      {isFirstOrder && <CheckoutProgressBar inAddress />}
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <AddressInput label={texts.name} maxLength={30} {...field('name')} />
        <AddressInput label="Phone" digits="phone" {...field('phone')} />
        <View>
          <AddressInput
            label={texts.zip}
            digits="pincode"
            {...zip}
            problem={zip.problem || lookupProblem || ''}
          />
          {form.isLookingUp && <ActivityIndicator color={palette.primaryText} style={styles.spinner} />}
          {form.hasLookupFailed && (
            <Touchable onPress={form.lookUp} style={styles.retry}>
              <Text variant="textBold12">Try again</Text>
            </Touchable>
          )}
        </View>
        <AddressInput label={texts.address2} maxLength={100} hasCounter {...field('address2')} />
        <AddressInput label={texts.address1} maxLength={100} hasCounter {...field('address1')} />
        {showSuggestions && suggestions.length > 0 && (
          <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={styles.suggestions}>
            {suggestions.map((locality) => (
              <Touchable key={locality} onPress={() => handleItemSelect(locality)} style={styles.suggestion}>
                <Text variant="textLight12">{locality}</Text>
              </Touchable>
            ))}
          </ScrollView>
        )}
        <View style={styles.pair}>
          <View style={styles.city}>
            <AddressInput label={texts.city} maxLength={100} {...field('city')} />
          </View>
          <View style={styles.state}>
            <AddressInput label={texts.province} editable={false} {...field('province')} />
          </View>
        </View>
        <DefaultChoice isChecked={record.default} onChange={form.setDefault} />
      </ScrollView>
      <SaveButton isBusy={form.isSaving} onPress={save} />
    </View>
  );
}
