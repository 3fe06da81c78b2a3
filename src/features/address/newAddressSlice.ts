import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { AddressBody, AddressId, AddressSaved, AreaRecord } from './types';

const initialState = {
  editLoading: false,
  /** Addresses whose delete request is running. */
  deletingIds: [] as AddressId[],
  /** The pincode of the latest lookup; responses for earlier ones are dropped. */
  lookupZip: '',
  zipData: [] as AreaRecord[],
  /** False only when the services refused the pincode. */
  pincodeServicable: true,
  isGetAreaInfoLoading: false,
};

type State = typeof initialState;

function endDelete(state: State, { payload }: PayloadAction<AddressId>) {
  state.deletingIds = state.deletingIds.filter((id) => id !== payload);
}

export const newAddressSlice = createSlice({
  name: 'newAddress',
  initialState,
  reducers: {
    postNewAddress(state, _action: PayloadAction<{ params: AddressBody; jwtToken: string }>) {
      state.editLoading = true;
    },
    postNewAddressSuccess(state, _action: PayloadAction<AddressSaved>) {
      state.editLoading = false;
    },
    postNewAddressFailure(state) {
      state.editLoading = false;
    },
    deleteAddress(state, { payload }: PayloadAction<{ id: AddressId; jwtToken: string }>) {
      state.deletingIds.push(payload.id);
    },
    deleteAddressSuccess: endDelete,
    deleteAddressFailure: endDelete,
    getCityState(state, { payload }: PayloadAction<{ zip: string }>) {
      state.lookupZip = payload.zip;
      state.zipData = [];
      state.pincodeServicable = true;
      state.isGetAreaInfoLoading = true;
    },
    getCityStateSuccess(state, { payload }: PayloadAction<AreaRecord[]>) {
      state.zipData = payload;
      state.isGetAreaInfoLoading = false;
    },
    getCityStateFailure(state, { payload }: PayloadAction<{ isUnserved: boolean }>) {
      state.pincodeServicable = !payload.isUnserved;
      state.isGetAreaInfoLoading = false;
    },
  },
});

export const {
  postNewAddress,
  postNewAddressSuccess,
  postNewAddressFailure,
  deleteAddress,
  deleteAddressSuccess,
  deleteAddressFailure,
  getCityState,
  getCityStateSuccess,
  getCityStateFailure,
} = newAddressSlice.actions;
