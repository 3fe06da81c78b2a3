import { getLocalStorage, updateLocalStorageItem } from '#/core/storage';
import { backgroundTask, on, type Worker } from '#/core/store';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { cleverTap } from '#/platform/analyticsCleverTap';
import { fetchCustomer } from './accountApi';
import {
  fetchProfileDetails,
  fetchProfileDetailsFailure,
  fetchProfileDetailsSuccess,
  type ProfileQuery,
} from './profileUpdateSlice';
import type { CustomerProfile } from './types';

/** Once for each sign-in; signing out forgets that it was done. */
async function introduceShopper({ first_name, shopify_user_id, email, phone = '' }: CustomerProfile) {
  const { app, userLoginInfo } = keysOfAsyncStorage;
  if (await getLocalStorage(app, userLoginInfo)) return;
  cleverTap.onUserLogin({
    Name: first_name,
    Identity: shopify_user_id,
    Email: email,
    Phone: `+91${phone.slice(-10)}`,
    'MSG-email': true,
    'MSG-push': true,
    'MSG-sms': true,
    'MSG-whatsapp': true,
  });
  await updateLocalStorageItem(app, userLoginInfo, 'firstTime');
}

const loadProfile: Worker<ProfileQuery> = async ({ jwtToken, isOnUserLogin }) => {
  const data = await fetchCustomer(jwtToken);
  if (isOnUserLogin) await introduceShopper(data);
  return fetchProfileDetailsSuccess({ data });
};

export const profileUpdateSaga = backgroundTask(
  on(fetchProfileDetails, loadProfile, fetchProfileDetailsFailure),
);
