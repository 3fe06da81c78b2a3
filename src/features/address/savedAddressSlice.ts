import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { DeliveryAddress } from './types';

const initialState = {
  /** Only while there is no list to show yet. */
  loading: false,
  savedAddressList: [] as DeliveryAddress[],
  defaultAddress: null as DeliveryAddress | null,
  /** The last request has brought a list. */
  fetchAddressSuccess: false,
};

export const savedAddressSlice = createSlice({
  name: 'savedAddress',
  initialState,
  reducers: {
    fetchSavedAddressList(state, _action: PayloadAction<{ jwtToken: string }>) {
      state.loading = !state.savedAddressList.length;
      state.fetchAddressSuccess = false;
    },
    fetchSavedAddressListSuccess(state, { payload }: PayloadAction<DeliveryAddress[]>) {
      state.savedAddressList = payload;
      state.defaultAddress = payload.find((address) => address.default) ?? null;
      state.loading = false;
      state.fetchAddressSuccess = true;
    },
    fetchSavedAddressListFailure(state) {
      state.loading = false;
      state.fetchAddressSuccess = false;
    },
  },
});

export const { fetchSavedAddressList, fetchSavedAddressListSuccess, fetchSavedAddressListFailure } =
  savedAddressSlice.actions;
