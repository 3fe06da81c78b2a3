import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { deleteAddressSuccess } from './newAddressSlice';
import type { AddressId, DeliveryAddress } from './types';

const initialState = {
  /** True only while there is no list to show yet. */
  loading: false,
  savedAddressList: [] as DeliveryAddress[],
  defaultAddress: null as DeliveryAddress | null,
  /** Raised by each request. A response to an earlier one may be older than a save, and is dropped. */
  requests: 0,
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
      state.requests += 1;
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
    /** An address that the services have just saved, so that nothing goes by the old one until the list arrives. */
    keepSavedAddress(state, { payload }: PayloadAction<DeliveryAddress>) {
      const list = state.savedAddressList.map((each) =>
        payload.default ? { ...each, default: false } : each,
      );
      const index = list.findIndex(({ id }) => String(id) === String(payload.id));
      list.splice(index < 0 ? list.length : index, 1, payload);
      setList(state, list);
    },
  },
  extraReducers: (builder) =>
    builder.addCase(deleteAddressSuccess, (state, { payload }) => {
      state.deletedIds.push(payload);
      setList(state, state.savedAddressList);
    }),
});

export const {
  fetchSavedAddressList,
  fetchSavedAddressListSuccess,
  fetchSavedAddressListFailure,
  keepSavedAddress,
} = savedAddressSlice.actions;
