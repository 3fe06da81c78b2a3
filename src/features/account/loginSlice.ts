import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type CustomerProfile } from './types';

const initialState = {
  /** The number that signs in, with "+91" in front. */
  loginMobileNumber: '',
  loginAccessToken: '',
  /** Empty until the details have arrived. */
  customersData: {} as Partial<CustomerProfile>,
};

export const loginSlice = createSlice({
  name: 'login',
  initialState,
  reducers: {
    setLoginAccessToken(state, { payload }: PayloadAction<string>) {
      state.loginAccessToken = payload;
    },
    fetchCustomerDetailsSuccess(state, { payload }: PayloadAction<{ data: CustomerProfile }>) {
      state.customersData = payload.data;
    },
  },
});

export const { setLoginAccessToken, fetchCustomerDetailsSuccess } = loginSlice.actions;
