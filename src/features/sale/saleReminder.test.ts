import { waitFor } from '@testing-library/react-native';
import { createStore } from '#/app/store';
import { testBackend } from '../../../backend/testing';
import { postSaleNotifyRequest } from './saleReminder';

const backend = testBackend();

test('a reminder is confirmed only when the request succeeds', async () => {
  const told = async (jwtToken: string) => {
    const { dispatch, getState } = createStore();
    await postSaleNotifyRequest({ jwtToken, phone: '9820012345', dispatch });
    const shown = () => {
      const { isSaleNotifyToastVisible, isSaleReminderRefused } = getState().SaleHome;
      return { isSaleNotifyToastVisible, isSaleReminderRefused };
    };
    await waitFor(() => expect(Object.values(shown())).toContain(true));
    return shown();
  };
  const { token } = backend.world.signIn('9820012345');
  expect(await told(token)).toEqual({ isSaleNotifyToastVisible: true, isSaleReminderRefused: false });
  expect(await told('of nobody')).toEqual({ isSaleNotifyToastVisible: false, isSaleReminderRefused: true });
});
