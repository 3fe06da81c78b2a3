/*
 * Connects the step forms to the store and to the wizard around them. Values come from the form in
 * the store, while error flags and the opening of the option sheet come through the context.
 * Editing or focusing a typed field clears its flag; an option field hands its name to the wizard,
 * which shows the sheet and stores the choice.
 */
import { createContext, useContext } from 'react';
import { Keyboard } from 'react-native';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { Text, TextInput, type TextInputProps } from '#/ui';
import { optionsOf, selectCreatorMetaData } from '../../creatorMetaData';
import { updateFormData } from '../../creatorRegistrationSlice';
import type { FieldErrors, FormField, SelectionField } from '../../types';
import { creatorRegistrationStyles } from './CreatorRegistrationStyles';

type Wizard = {
  errors: FieldErrors;
  /** Flags a field, or clears its flag when there is no message. */
  setError: (field: FormField, message?: string) => void;
  openOptions: (field: SelectionField) => void;
};

/**
 * Without a provider the fields still render, but show no errors and cannot open options.
 */
export const WizardContext = createContext<Wizard>({ errors: {}, setError() {}, openOptions() {} });

export function FieldHeading({ children }: { children: string }) {
  const styles = creatorRegistrationStyles(usePalette());
  return (
    <Text variant="textBold12" accessibilityRole="header" style={styles.heading}>
      {children}
    </Text>
  );
}

/** An input that edits one field of the form. */
export function TypedField({ field, onChangeValue, ...rest }: TextInputProps & { field: FormField }) {
  const dispatch = useAppDispatch();
  const { errors, setError } = useContext(WizardContext);
  const value = useAppSelector((state) => state.creatorRegistration.formData[field]);

  function change(text: string) {
    // Clearing comes first, so that `onChangeValue` can flag the new text again. A caller that
    // passes `onChangeValue` takes over storing the value too.
    setError(field);
    if (onChangeValue) onChangeValue(text);
    else dispatch(updateFormData({ [field]: text }));
  }

  return (
    <TextInput
      value={value}
      onChangeValue={change}
      handleOnFocus={() => setError(field)}
      error={errors[field] !== undefined}
      errorMessage={errors[field]}
      maxLength={100}
      {...rest}
    />
  );
}

/** A read-only input that shows the chosen option's label and opens the option sheet. */
export function OptionField({ field, ...rest }: TextInputProps & { field: SelectionField }) {
  const { errors, openOptions } = useContext(WizardContext);
  // The form holds the option's value, not its label: with the default lists an age of "21-26"
  // shows as "21 - 26", and an empty value matches none of them and shows no label.
  const value = useAppSelector((state) => state.creatorRegistration.formData[field]);
  const options = optionsOf(useAppSelector(selectCreatorMetaData), field);

  function open() {
    Keyboard.dismiss();
    openOptions(field);
  }

  return (
    <TextInput
      editable={false}
      value={options.find((option) => option.value === value)?.label}
      onPress={open}
      error={errors[field] !== undefined}
      errorMessage={errors[field]}
      {...rest}
    />
  );
}
