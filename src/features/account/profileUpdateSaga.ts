import { getLocalStorage, updateLocalStorageItem } from '#/core/storage';
import { backgroundTask, on, type Worker } from '#/core/store';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { loadCustomer } from './customerRecord';
import { updateCustomerDetails } from './loginSlice';
import { introduceToCleverTap } from './marketingProfile';
import { putProfile } from './profileApi';
import {
  fetchProfileDetails,
  fetchProfileDetailsFailure,
  fetchProfileDetailsSuccess,
  type ProfileQuery,
  type ProfileUpdateRequest,
  UpdateOtherProfileDetails,
  UpdateOtherProfileDetailsFailure,
  UpdateOtherProfileDetailsSuccess,
} from './profileUpdateSlice';
import type { CustomerProfile } from './types';

/** Once for each sign-in; the end of the session clears the mark. */
async function introduceShopper(customer: CustomerProfile, isCurrent: () => boolean) {
  const { app, userLoginInfo } = keysOfAsyncStorage;
  if ((await getLocalStorage(app, userLoginInfo)) || !isCurrent()) return;
  introduceToCleverTap(customer);
  await updateLocalStorageItem(app, userLoginInfo, 'firstTime');
}

const fetchProfileDetailsSaga: Worker<ProfileQuery> = async ({ jwtToken, isOnUserLogin }, tools) => {
  const data = await loadCustomer(jwtToken, tools);
  if (isOnUserLogin) await introduceShopper(data, tools.isCurrent);
  return fetchProfileDetailsSuccess({ data });
};

const UpdateOtherProfileDetailsSaga: Worker<ProfileUpdateRequest> = async (
  { params, jwtToken },
  { dispatch },
) => {
  await putProfile(params, jwtToken);
  dispatch(updateCustomerDetails(params));
  return UpdateOtherProfileDetailsSuccess(params);
};

export const profileUpdateSaga = backgroundTask(
  on(fetchProfileDetails, fetchProfileDetailsSaga, fetchProfileDetailsFailure),
  on(UpdateOtherProfileDetails, UpdateOtherProfileDetailsSaga, UpdateOtherProfileDetailsFailure, {
    queue: 'profile',
  }),
);
