import { getContext, takeEvery } from 'redux-saga/effects';
import { endSession, type SessionEnd } from '#/core/session';
import type { TaskTools } from '#/core/store';
import { forgetLogin } from '#/features/account/credentials';
import { forgetShopper } from '#/features/account/forgetShopper';
import { restorePlace } from '#/features/delivery/choosePlace';
import { logFailure } from '#/net/log';
import { launchLink } from '#/platform/phone';
import { showAlert } from '#/platform/showAlert';
import { closePrivateScreens } from './navigation/closePrivateScreens';

/** The store is already reset; this clears the device and puts the app back in a guest's state. */
async function afterSession(store: TaskTools, reason: SessionEnd) {
  forgetLogin();
  forgetShopper();
  const say = () => showAlert('Logged out', 'Your session has expired. Please log in again.');
  if (!store.getState().global.isLoginRestored) {
    // A login that expired while the app was closed. A launch link may bring the sign-in sheet, which would cover this.
    if (!(await launchLink())) say();
    return;
  }

  closePrivateScreens();
  if (reason === 'rejected') say();
  await restorePlace(store);
}

export function* sessionSaga(): Generator {
  const store: TaskTools = yield getContext('store');
  yield takeEvery(endSession, ({ payload }) => {
    afterSession(store, payload).catch((error) => logFailure('end of session', error));
  });
}
