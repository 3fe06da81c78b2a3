/*
 * Sends sale reminders for a signed-in shopper to a test backend and reads the two toast flags
 * from the store. One test covers success and refusal, the other a logout while the request is on
 * its way.
 */
import { waitFor } from '@testing-library/react-native';
import { signedInStore } from '#/app/testing';
import { endSession } from '#/core/session';
import { apiEndPoints } from '#/net';
import { testBackend } from '../../../backend/testing';
import { postSaleNotifyRequest } from './saleReminder';

const backend = testBackend();

test('a reminder is confirmed only when the request succeeds', async () => {
  const told = async () => {
    // A new store for each call keeps the toast of the first reminder out of the second result.
    const { store, token } = signedInStore(backend, '9820012345');
    const { dispatch, getState } = store;
    await postSaleNotifyRequest({ jwtToken: token, phone: '9820012345', dispatch });
    const shown = () => {
      const { isSaleNotifyToastVisible, isSaleReminderRefused } = getState().SaleHome;
      return { isSaleNotifyToastVisible, isSaleReminderRefused };
    };
    // The flags are set from a timer that starts after the answer, so awaiting the request is not
    // enough.
    await waitFor(() => expect(Object.values(shown())).toContain(true));
    return shown();
  };
  expect(await told()).toEqual({ isSaleNotifyToastVisible: true, isSaleReminderRefused: false });
  backend.fail(apiEndPoints.saleNotifyRequest, 400);
  expect(await told()).toEqual({ isSaleNotifyToastVisible: false, isSaleReminderRefused: true });
});

test('after a logout nothing is said any more', async () => {
  const { store, token } = signedInStore(backend, '9820012345');
  const release = backend.fail(apiEndPoints.saleNotifyRequest, { held: true });
  const reminder = postSaleNotifyRequest({ jwtToken: token, phone: '9820012345', dispatch: store.dispatch });
  // The logout has to fall between the request's arrival and its answer, because the token is
  // compared only once the answer is in.
  await release.arrived;
  store.dispatch(endSession('logout'));
  await release();
  await reminder;
  await new Promise(setImmediate);
  expect(store.getState().SaleHome).toMatchObject({
    isSaleNotifyToastVisible: false,
    isSaleReminderRefused: false,
  });
});
