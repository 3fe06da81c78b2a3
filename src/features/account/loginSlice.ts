import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { CustomerProfile } from './types';

const initialState = {
  loading: false,
  /** The number that signs in, with "+91" in front. */
  loginMobileNumber: '',
  loginAccessToken: '',
  /** Empty until the details have arrived. */
  customersData: {} as Partial<CustomerProfile>,
  /** Of the customer's default address; nothing when there is none. */
  defaultPinCode: undefined as string | undefined,
};

export const loginSlice = createSlice({
  name: 'login',
  initialState,
  reducers: {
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
  setLoginAccessToken,
  fetchCustomerDetails,
  fetchCustomerDetailsSuccess,
  fetchCustomerDetailsFailure,
  updateCustomerDetails,
  deleteUser,
  deleteUserFailure,
} = loginSlice.actions;
