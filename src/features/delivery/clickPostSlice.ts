import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { AddressId, DeliveryAddress } from '#/features/address/types';
import type { DeliveryArea, DeliveryEstimate } from './types';

/** What drives the delivery promise: a saved address, a typed pincode or the device's position. */
export type PlaceChoice = {
  preference: 'default' | 'pinCode' | 'latLng';
  /** Empty unless a saved address was chosen. */
  preferred_address_id: AddressId;
};

/** A delivery check for a pincode, a position, or a saved address with both. */
export type DeliveryCheck = {
  pincode?: string;
  lat?: number | null;
  long?: number | null;
  /** The device tells only its approximate position. Stored with the current address. */
  isApproximate?: boolean;
  /** Ask for the postal areas too. */
  isAreaInfoRequired?: boolean;
  /** The saved address that the check is for; the promise then names it. */
  prevAddress?: DeliveryAddress;
  /** Let the shopper choose where the pincode has several areas. */
  showMultiAreaModal?: boolean;
  /** Area to keep in the promise, if it belongs to the pincode. */
  defaultArea?: DeliveryArea | null;
  /** Stored with the place once the check has succeeded. */
  choice?: PlaceChoice;
  /** The place is the one already chosen: only its estimate is renewed. */
  isRepeat?: boolean;
};

const initialState = {
  loading: false,
  /** Pincode of the last finished check. */
  enteredPincode: '',
  /** The day of delivery, as it is shown. */
  clickPostData: null as string | null,
  /** Days until delivery. */
  defaultEDD: '' as number | string,
  isError: false,
  /** The backend does not deliver there; false when the check failed for another reason. */
  isUnserved: false,
  qcServiceable: false,
  /** Check counter, used to ignore stale responses. */
  checks: 0,
  /** Counts the presses that choose a place. The app's own checks and renewals raise `checks` alone. */
  presses: 0,
  /** The press whose place was chosen last. One that an earlier press has saved or found comes too late. */
  lastPress: 0,
  /** That place's saved address, if it is one. */
  chosenAddressId: '' as AddressId,
};

export type ClickPostState = typeof initialState;

export const clickPostSlice = createSlice({
  name: 'clickPost',
  initialState,
  reducers: {
    fetchEstimatedDeliveryDate(state, _action: PayloadAction<DeliveryCheck>) {
      state.loading = true;
      state.isError = false;
      state.checks += 1;
    },
    /** The place of this press is still to be saved or found. */
    placePressed(state) {
      state.presses += 1;
    },
    /** `press` is the number of such a press. */
    placeChosen(state, { payload }: PayloadAction<{ addressId?: AddressId; press?: number }>) {
      const { addressId = '', press = state.presses + 1 } = payload;
      state.presses = Math.max(state.presses, press);
      state.lastPress = Math.max(state.lastPress, press);
      state.chosenAddressId = addressId;
    },
    fetchEstimatedDeliveryDateSuccess(
      state,
      { payload: { data, pincode } }: PayloadAction<{ data: DeliveryEstimate; pincode: string }>,
    ) {
      state.loading = false;
      state.enteredPincode = pincode;
      state.clickPostData = data.edd;
      state.qcServiceable = data.qcServiceable;
    },
    fetchEstimatedDeliveryDateFailure(
      state,
      { payload }: PayloadAction<{ pincode?: string; isUnserved?: boolean }>,
    ) {
      state.loading = false;
      state.isError = true;
      state.isUnserved = !!payload.isUnserved;
      state.enteredPincode = payload.pincode ?? '';
      // What is left of the last estimate was for another place.
      if (state.clickPostData === null) Object.assign(state, { defaultEDD: '', qcServiceable: false });
    },
    /** The place has changed, and its own estimate is still to come. */
    forgetEstimate(state) {
      state.clickPostData = null;
    },
    /** Ends the check and keeps the previous estimate. */
    keepEstimate(state) {
      state.loading = false;
    },
    setEdd(state, { payload }: PayloadAction<DeliveryEstimate>) {
      state.loading = false;
      state.defaultEDD = payload.sla;
      state.clickPostData = payload.edd;
    },
    setQcStatus(state, { payload }: PayloadAction<boolean>) {
      state.qcServiceable = payload;
    },
    resetErrorState(state) {
      state.isError = false;
    },
  },
});

export const {
  fetchEstimatedDeliveryDate,
  placePressed,
  placeChosen,
  fetchEstimatedDeliveryDateSuccess,
  fetchEstimatedDeliveryDateFailure,
  forgetEstimate,
  keepEstimate,
  setEdd,
  setQcStatus,
  resetErrorState,
} = clickPostSlice.actions;
