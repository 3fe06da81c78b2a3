import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { deleteAddressSuccess } from './newAddressSlice';
import type { AddressId, DeliveryAddress } from './types';

const initialState = {
  /** True only while there is no list to show yet. */
  loading: false,
  savedAddressList: [] as DeliveryAddress[],
  defaultAddress: null as DeliveryAddress | null,
  /** The last request succeeded. */
  fetchAddressSuccess: false,
  fetchAddressFailed: false,
  /** Keeps a list response that was sent before a delete from bringing the address back. */
  deletedIds: [] as AddressId[],
};

function setList(state: typeof initialState, list: DeliveryAddress[]) {
  state.savedAddressList = list.filter(({ id }) => !state.deletedIds.includes(id));
  state.defaultAddress = state.savedAddressList.find((address) => address.default) ?? null;
}

export const savedAddressSlice = createSlice({
  name: 'savedAddress',
  initialState,
  reducers: {
    fetchSavedAddressList(state, _action: PayloadAction<{ jwtToken: string }>) {
      state.loading = !state.savedAddressList.length;
      state.fetchAddressFailed = false;
      state.fetchAddressSuccess = false;
    },
    fetchSavedAddressListSuccess(state, { payload }: PayloadAction<DeliveryAddress[]>) {
      setList(state, payload);
      state.fetchAddressFailed = false;
      state.loading = false;
      state.fetchAddressSuccess = true;
    },
    fetchSavedAddressListFailure(state) {
      state.loading = false;
      state.fetchAddressSuccess = false;
      state.fetchAddressFailed = true;
    },
  },
  extraReducers: (builder) =>
    builder.addCase(deleteAddressSuccess, (state, { payload }) => {
      state.deletedIds.push(payload);
      setList(state, state.savedAddressList);
    }),
});

export const { fetchSavedAddressList, fetchSavedAddressListSuccess, fetchSavedAddressListFailure } =
  savedAddressSlice.actions;
