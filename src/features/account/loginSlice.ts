import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { CodeRequest, Login, Registration, Verification } from './loginApi';
import type { CustomerProfile } from './types';

const initialState = {
  loading: false,
  /** The sign-in number, with the "+91" prefix. */
  loginMobileNumber: '',
  /** The last code sent for verification; a registration sends it again. */
  loginOTP: '',
  /** Raised when a form closes without having signed anybody in. What it asked for must not do so later. */
  signIn: 0,
  /** The result of the last e-mail check. */
  emailExists: false,
  /** True after a registration; the checkout then shows its progress bar. */
  setRegistered: false,
  /** Forms fall back to it while the customer's details are missing. */
  registerName: '',
  loginAccessToken: '',
  /** Empty until the details have arrived. */
  customersData: {} as Partial<CustomerProfile>,
  /** From the customer's default address; undefined if there is none. */
  defaultPinCode: undefined as string | undefined,
};

export const loginSlice = createSlice({
  name: 'login',
  initialState,
  reducers: {
    // The forms learn the outcome of these requests from `dispatchAndWait`.
    fetchSendOTP(state, { payload }: PayloadAction<CodeRequest>) {
      state.loginMobileNumber = payload.mobile_number;
    },
    fetchResendOTP(_state, _action: PayloadAction<CodeRequest>) {},
    fetchResendOTPCall(_state, _action: PayloadAction<CodeRequest>) {},
    fetchVerifyOTP(state, { payload }: PayloadAction<Verification>) {
      state.loginOTP = payload.otp;
    },
    endSignIn(state) {
      if (!state.loginAccessToken) state.signIn += 1;
    },
    checkEmailExists(_state, _action: PayloadAction<string>) {},
    checkEmailExistsSuccess(state, { payload }: PayloadAction<boolean>) {
      state.emailExists = payload;
    },
    sendEmailOTP(_state, _action: PayloadAction<{ email: string }>) {},
    createCustomerDetails(_state, _action: PayloadAction<Registration>) {},
    createCustomerDetailsSuccess(state, { payload }: PayloadAction<{ name: string }>) {
      state.setRegistered = true;
      state.registerName = payload.name;
    },
    resetSetRegistered(state) {
      state.setRegistered = false;
    },
    completeLogin(_state, _action: PayloadAction<Login>) {},
    loginRequestFailure() {},

    setLoginAccessToken(state, { payload }: PayloadAction<string>) {
      state.loginAccessToken = payload;
    },
    fetchCustomerDetails(state, _action: PayloadAction<{ jwtToken: string }>) {
      state.loading = true;
      state.customersData = {};
    },
    fetchCustomerDetailsSuccess(state, { payload }: PayloadAction<{ data: CustomerProfile }>) {
      state.loading = false;
      state.customersData = payload.data;
      state.defaultPinCode = payload.data.default_address?.zip;
    },
    fetchCustomerDetailsFailure(state) {
      state.loading = false;
      state.customersData = {};
    },
    updateCustomerDetails(state, { payload }: PayloadAction<Partial<CustomerProfile>>) {
      Object.assign(state.customersData, payload);
    },
    /** The caller learns the outcome from `dispatchAndWait`, and ends the session. */
    deleteUser(_state, _action: PayloadAction<{ jwtToken: string }>) {},
    deleteUserFailure() {},
  },
});

export const {
  fetchSendOTP,
  fetchResendOTP,
  fetchResendOTPCall,
  fetchVerifyOTP,
  endSignIn,
  checkEmailExists,
  checkEmailExistsSuccess,
  sendEmailOTP,
  createCustomerDetails,
  createCustomerDetailsSuccess,
  resetSetRegistered,
  completeLogin,
  loginRequestFailure,
  setLoginAccessToken,
  fetchCustomerDetails,
  fetchCustomerDetailsSuccess,
  fetchCustomerDetailsFailure,
  updateCustomerDetails,
  deleteUser,
  deleteUserFailure,
} = loginSlice.actions;
