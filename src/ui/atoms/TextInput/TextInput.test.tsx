/*
 * Tests the input through its accessibility label, role and displayed value, so styling can change
 * freely. A small stateful parent feeds each reported change back as the new value, since the
 * input holds no text of its own. Typed text therefore passes through the digit reader and the
 * parent's state before it is checked.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { InApp } from '#/ui/testing';
import { TextInput, type TextInputProps } from './TextInput';

/**
 * `value` seeds the state once. The state props follow the spread, so a passed `onChangeValue` is
 * ignored, while `label` and `placeholderValue` can be overridden.
 */
function Field({ value = '', ...props }: TextInputProps) {
  const [text, setText] = useState(value);
  return <TextInput label="Phone" placeholderValue="+91" {...props} value={text} onChangeValue={setText} />;
}
const show = (props: TextInputProps) => render(<Field {...props} />, { wrapper: InApp });
const field = () => screen.getByLabelText('Phone');
/** The prefix is rendered only while the field is active. */
const isActive = () => screen.queryByText('+91') !== null;

it('is active while focused or not empty', () => {
  show({});
  const seen = [isActive()];
  for (const step of [
    () => fireEvent(field(), 'focus'),
    () => fireEvent.changeText(field(), '98'),
    () => fireEvent(field(), 'blur'),
    () => fireEvent.changeText(field(), ''),
    () => fireEvent(field(), 'blur'),
  ]) {
    step();
    seen.push(isActive());
  }
  // The second `true` after a blur matters: blurring with "98" keeps the focused flag, so clearing
  // the text leaves the field active until the next blur.
  expect(seen).toEqual([false, true, true, true, true, false]);
});

// Twelve digits starting with 91 lose that prefix in the first two rows, but 911234567890 stays
// whole. Numbers of other lengths are not cut to ten digits either.
it.each([
  ['+91 98450 12345', '9845012345'],
  ['919845012345', '9845012345'],
  ['098450-12345', '9845012345'],
  ['9198450123', '9198450123'],
  ['98450123456', '98450123456'],
  ['911234567890', '911234567890'],
  ['0012345678', '0012345678'],
])('reads the phone number %s as %s', (typed, read) => {
  show({ digits: 'phone' });
  fireEvent.changeText(field(), typed);
  expect(field()).toHaveDisplayValue(read);
});

it('keeps every digit of a pincode', () => {
  show({ digits: 'pincode' });
  fireEvent.changeText(field(), '091 5600381');
  expect(field()).toHaveDisplayValue('0915600381');
});

it('acts as a button when not editable', () => {
  const onPress = jest.fn();
  show({ editable: false, value: '9845012345', onPress });
  fireEvent.press(screen.getByRole('button', { name: 'Phone, 9845012345' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});
