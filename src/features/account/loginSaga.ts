import { addFirebaseEvent, eventName } from '#/core/analytics';
import { backgroundTask, dispatchAndWait, on, type RootState, type Worker } from '#/core/store';
import { apiEndPoints } from '#/net';
import { loadCustomer } from './customerRecord';
import {
  type CodeRequest,
  deleteCustomer,
  isEmailKnown,
  type Registration,
  register,
  requestCode,
  requestEmailCode,
  type Verification,
  verifyCode,
} from './loginApi';
import { completeLoginSaga } from './loginResume';
import {
  checkEmailExists,
  checkEmailExistsSuccess,
  completeLogin,
  createCustomerDetails,
  createCustomerDetailsSuccess,
  deleteUser,
  deleteUserFailure,
  fetchCustomerDetails,
  fetchCustomerDetailsFailure,
  fetchResendOTP,
  fetchResendOTPCall,
  fetchSendOTP,
  fetchVerifyOTP,
  loginRequestFailure,
  sendEmailOTP,
} from './loginSlice';

const searchCustomerSaga: Worker<{ jwtToken: string }> = async ({ jwtToken }, tools) => {
  await loadCustomer(jwtToken, tools);
  return undefined;
};

const deleteUserSaga: Worker<{ jwtToken: string }> = async ({ jwtToken }) => {
  await deleteCustomer(jwtToken);
  return undefined;
};

const sendOTPSaga =
  (url: string): Worker<CodeRequest> =>
  async (request) => {
    await requestCode(url, request);
    return undefined;
  };

/** Succeeds without signing in when the number has no account. */
const verifyOTPSaga: Worker<Verification> = async (request, { isCurrent }) => {
  const login = await verifyCode(request);
  if (!login || !isCurrent()) return undefined;
  addFirebaseEvent(eventName.ACCOUNT_LOGIN_SUCCESS);
  return completeLogin(login);
};

const checkEmailExistsSaga: Worker<string> = async (email) =>
  checkEmailExistsSuccess(await isEmailKnown(email));

const sendEmailOTPSaga: Worker<{ email: string }> = async (request) => {
  await requestEmailCode(request);
  return undefined;
};

/** Succeeds without signing in when the e-mail address is refused. */
const createCustomerSaga: Worker<Registration> = async (request, { dispatch, isCurrent }) => {
  const login = await register(request);
  if (!login || !isCurrent()) return undefined;
  addFirebaseEvent(eventName.ACCOUNT_REGISTER_SUCCESS);
  dispatch(createCustomerDetailsSuccess({ name: request.name }));
  // Awaited, so that the Register screen stays busy until the checkout moves on.
  await dispatchAndWait(dispatch, completeLogin(login));
  return undefined;
};

const ofThisForm = { query: (state: RootState) => state.login.signIn, ignoreWhileRunning: true };

export const loginSaga = backgroundTask(
  on(fetchSendOTP, sendOTPSaga(apiEndPoints.sendOTPV3), loginRequestFailure),
  on(fetchResendOTP, sendOTPSaga(apiEndPoints.resendOTPTextV2), loginRequestFailure),
  on(fetchResendOTPCall, sendOTPSaga(apiEndPoints.resendOTPCallV2), loginRequestFailure),
  on(fetchVerifyOTP, verifyOTPSaga, loginRequestFailure, ofThisForm),
  on(checkEmailExists, checkEmailExistsSaga, loginRequestFailure),
  on(sendEmailOTP, sendEmailOTPSaga, loginRequestFailure),
  on(createCustomerDetails, createCustomerSaga, loginRequestFailure, ofThisForm),
  on(completeLogin, completeLoginSaga, loginRequestFailure),
  on(fetchCustomerDetails, searchCustomerSaga, fetchCustomerDetailsFailure),
  on(deleteUser, deleteUserSaga, deleteUserFailure, { ignoreWhileRunning: true }),
);
