import { getContext, takeEvery } from 'redux-saga/effects';
import { endSession, type SessionEnd } from '#/core/session';
import type { TaskTools } from '#/core/store';
import { forgetLogin } from '#/features/account/credentials';
import { forgetShopper } from '#/features/account/forgetShopper';
import { restorePlace } from '#/features/delivery/choosePlace';
import { logFailure } from '#/net/log';
import { afterShown, splashTime } from '#/platform/afterShown';
import { showAlert } from '#/platform/showAlert';
import { closePrivateScreens } from './navigation/closePrivateScreens';

const tellOfExpiry = () => showAlert('Logged out', 'Your session has expired. Please log in again.');

/** The store is already reset; this clears the device and puts the app back in a guest's state. */
async function afterSession(store: TaskTools, reason: SessionEnd) {
  forgetLogin();
  forgetShopper();
  // A login that expired while the app was closed: the start-up sequence is still to come.
  if (!store.getState().global.isLoginRestored) {
    afterShown(splashTime, () => {
      const { showLoginModal, userId } = store.getState().global;
      // The sign-in sheet asks for the same, and the shopper may have signed in by now.
      if (!showLoginModal && !userId) tellOfExpiry();
    });
    return;
  }

  closePrivateScreens();
  if (reason === 'rejected') tellOfExpiry();
  await restorePlace(store);
}

export function* sessionSaga(): Generator {
  const store: TaskTools = yield getContext('store');
  yield takeEvery(endSession, ({ payload }) => {
    afterSession(store, payload).catch((error) => logFailure('end of session', error));
  });
}
