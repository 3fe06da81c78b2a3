import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { AppliedGig, CreatorProduct, Gig } from './types';

const initialState = {
  /** Products picked for the current gig's order. */
  creatorProducts: [] as CreatorProduct[],
  /** The application that the gig page opens; empty for a gig not yet applied for. */
  currentGigApplicationId: '',
  /** A gig order was placed; the gig page resets this and reloads. */
  paymentSuccess: false,
  /** Every gig list reloads when this changes. A counter, so that two requests to a covered screen cannot cancel out. */
  refetchGigs: 0,
  newGigList: [] as Gig[],
  /** All of the creator's applications; a filtered load never writes here. */
  openGigList: [] as AppliedGig[],
  /** The busy overlay over the tabs. */
  loading: { value: false, text: '' },
  hasNewNotifications: false,
};

type CreatorsState = typeof initialState;

const setter =
  <Field extends keyof CreatorsState>(field: Field) =>
  (state: CreatorsState, { payload }: PayloadAction<CreatorsState[Field]>) => {
    state[field] = payload;
  };

export const creatorsSlice = createSlice({
  name: 'creators',
  initialState,
  reducers: {
    addCreatorProduct(state, { payload }: PayloadAction<CreatorProduct>) {
      state.creatorProducts.push(payload);
    },
    removeCreatorProduct(state, { payload: productId }: PayloadAction<CreatorProduct['product_id']>) {
      state.creatorProducts = state.creatorProducts.filter(({ product_id }) => product_id !== productId);
    },
    clearCreatorProducts(state) {
      state.creatorProducts = [];
    },
    setRefetchGigs(state) {
      state.refetchGigs += 1;
    },
    setCurrentGigApplicationId: setter('currentGigApplicationId'),
    setPaymentSuccess: setter('paymentSuccess'),
    setNewGigList: setter('newGigList'),
    setOpenGigList: setter('openGigList'),
    setLoading: setter('loading'),
    setHasNewNotifications: setter('hasNewNotifications'),
  },
});

export const {
  addCreatorProduct,
  removeCreatorProduct,
  clearCreatorProducts,
  setRefetchGigs,
  setCurrentGigApplicationId,
  setPaymentSuccess,
  setNewGigList,
  setOpenGigList,
  setLoading,
  setHasNewNotifications,
} = creatorsSlice.actions;
