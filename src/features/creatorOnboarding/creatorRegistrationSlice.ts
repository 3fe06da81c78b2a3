import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Area, CreatorConfig, CreatorForm, KycDetails } from './types';

const emptyForm: CreatorForm = {
  name: '',
  email: '',
  phoneCode: '+91',
  phone: '',
  instagramUrl: '',
  instagramFollowers: '',
  youtubeUrl: '',
  youtubeSubscribers: '',
  snapchatUrl: '',
  snapchatFollowers: '',
  age: '',
  gender: '',
  pincode: '',
  city: '',
  state: '',
  contentType: '',
  bestContentLink: '',
  highestContentViewCount: '',
  contentPerWeek: '',
};

const initialState = {
  /** Empty until a status check has found a registration. */
  creatorId: '',
  /** "approved", "rejected", or anything else while undecided. */
  registrationStatus: '',
  kycStatus: 'pending',
  kycDetails: {} as Partial<KycDetails>,
  /** The configuration as received; `selectCreatorMetaData` lays it over the defaults. */
  creatorMetaData: {} as CreatorConfig,
  isMetaDataLoaded: false,
  alreadyRegistered: false,
  formData: emptyForm,
  /** The first area of each pincode that was looked up. */
  zipData: {} as Record<string, Area | undefined>,
};

export const creatorRegistrationSlice = createSlice({
  name: 'creatorRegistrationSlice',
  initialState,
  reducers: {
    setCreatorId(state, { payload }: PayloadAction<string>) {
      state.creatorId = payload;
    },
    setAlreadyRegistered(state, { payload }: PayloadAction<boolean>) {
      state.alreadyRegistered = payload;
    },
    setRegistrationStatus(state, { payload }: PayloadAction<string>) {
      state.registrationStatus = payload;
    },
    setKYC(state, { payload }: PayloadAction<{ status: string; details: Partial<KycDetails> }>) {
      state.kycStatus = payload.status;
      state.kycDetails = payload.details;
    },
    setCreatorMetaData(state, { payload }: PayloadAction<CreatorConfig>) {
      state.creatorMetaData = payload;
      state.isMetaDataLoaded = true;
    },
    /** What is known stays until the next screen that uses it has asked again. */
    expireCreatorMetaData(state) {
      state.isMetaDataLoaded = false;
    },
    updateFormData(state, { payload }: PayloadAction<Partial<CreatorForm>>) {
      Object.assign(state.formData, payload);
    },
    resetFormData(state) {
      state.formData = emptyForm;
    },
    setZipData(state, { payload }: PayloadAction<Record<string, Area>>) {
      Object.assign(state.zipData, payload);
    },
  },
});

export const {
  setCreatorId,
  setAlreadyRegistered,
  setRegistrationStatus,
  setKYC,
  setCreatorMetaData,
  expireCreatorMetaData,
  updateFormData,
  resetFormData,
  setZipData,
} = creatorRegistrationSlice.actions;
