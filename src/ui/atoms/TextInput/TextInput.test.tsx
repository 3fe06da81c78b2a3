import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { InApp } from '#/ui/testing';
import { TextInput, type TextInputProps } from './TextInput';

function Field({ value = '', ...props }: TextInputProps) {
  const [text, setText] = useState(value);
  return <TextInput label="Phone" placeholderValue="+91" {...props} value={text} onChangeValue={setText} />;
}
const show = (props: TextInputProps) => render(<Field {...props} />, { wrapper: InApp });
const field = () => screen.getByLabelText('Phone');
/** The prefix shows exactly while the field is in use. */
const isInUse = () => screen.queryByText('+91') !== null;

it('is in use while it has the focus or a text', () => {
  show({});
  const seen = [isInUse()];
  for (const step of [
    () => fireEvent(field(), 'focus'),
    () => fireEvent.changeText(field(), '98'),
    () => fireEvent(field(), 'blur'),
    () => fireEvent.changeText(field(), ''),
    () => fireEvent(field(), 'blur'),
  ]) {
    step();
    seen.push(isInUse());
  }
  expect(seen).toEqual([false, true, true, true, true, false]);
});

it('opens something else when it cannot be written in', () => {
  const onPress = jest.fn();
  show({ editable: false, value: '9845012345', onPress });
  fireEvent.press(screen.getByRole('button', { name: 'Phone, 9845012345' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});
