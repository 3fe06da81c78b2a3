import { Alert, AppState } from 'react-native';
import { setAppState } from '#/ui/testing';

test('each dialog is shown until it is answered, one after the other, as Android loses all others', () => {
  const { showAlert } = jest.requireActual<typeof import('./showAlert')>('./showAlert');
  /** The dialog on the screen; as in Android, a new one closes it, and one raised behind another app is lost. */
  let open: Parameters<typeof Alert.alert> | undefined;
  jest.spyOn(Alert, 'alert').mockImplementation((...dialog) => {
    if (AppState.currentState !== 'background') open = dialog;
  });
  const moveApp = (state: 'active' | 'background') => {
    AppState.currentState = state;
    setAppState(state);
  };
  const press = (dialog = open) => {
    if (dialog === open) open = undefined;
    dialog?.[2]?.[0].onPress?.();
  };
  const answered: string[] = [];
  const raise = (title: string, then?: () => void) =>
    showAlert(title, undefined, [
      {
        text: 'OK',
        onPress() {
          answered.push(title);
          then?.();
        },
      },
    ]);

  raise('not confirmed', () => raise('raised by the answer'));
  raise('coupon removed');
  const first = open;
  moveApp('background');
  raise('declined');
  expect(open).toBe(first);
  moveApp('active');
  expect(open?.[0]).toBe('not confirmed');
  press();
  // A press on the dialog that was open before the app went to the background can still arrive.
  press(first);
  for (const title of ['coupon removed', 'declined', 'raised by the answer']) {
    expect(open?.[0]).toBe(title);
    press();
  }
  expect(open).toBeUndefined();
  expect(answered).toEqual(['not confirmed', 'coupon removed', 'declined', 'raised by the answer']);

  moveApp('background');
  showAlert('expired');
  expect(open).toBeUndefined();
  moveApp('active');
  expect(open?.[0]).toBe('expired');
});
