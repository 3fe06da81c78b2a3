/*
 * Shows TextInput in states such as empty, focused, filled, in error and read-only. Field holds
 * the text, because TextInput receives its value from the parent and reports edits through
 * onChangeValue.
 */
import { useState } from 'react';
import { TextInput, type TextInputProps } from '#/ui/atoms/TextInput/TextInput';
import type { Example } from '../types';

/**
 * value seeds the state and has no effect on it afterwards. The state pair comes after the spread,
 * so an onChangeValue passed by an example would be overridden.
 */
function Field({ value = '', ...props }: TextInputProps) {
  const [text, setText] = useState(value);
  return <TextInput {...props} value={text} onChangeValue={setText} />;
}

export const title = 'TextInput';
export const examples: Example[] = [
  { name: 'Empty', Show: () => <Field label="Recipient's name" /> },
  { name: 'In use', Show: () => <Field label="Recipient's name" autoFocus /> },
  { name: 'Filled', Show: () => <Field label="Recipient's name" value="Arjun Menon" /> },
  {
    name: 'For a phone number',
    Show: () => <Field label="Phone number" digits="phone" value="9845012345" />,
  },
  {
    name: 'With an error',
    Show: () => <Field label="Phone number" value="98450" error errorMessage="Enter all ten digits" />,
  },
  {
    name: 'Round, label as a placeholder',
    Show: () => <Field label="Your message" needBorderRadius needAnimation={false} />,
  },
  {
    name: 'Read-only, pressable',
    Show: () => <Field label="Date of birth" value="14 March 1994" editable={false} onPress={() => {}} />,
  },
];
