import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Destination, TabName } from '#/core/navigation';
import type { DeliveryArea, Position } from '#/features/delivery/types';
import { endSession } from './session';

/** The action to resume after sign-in. */
export type LoginResume =
  | ''
  | 'NOTIFY_ME'
  | 'CHECKOUT'
  | 'PROFILE'
  | 'COUPON'
  | 'WISHLIST'
  | 'MOVE_TO_WISHLIST'
  | 'ORDERS'
  | 'UPDATE_PROFILE'
  | 'UGC'
  | 'SALE_NOTIFY_ME';

/** A request to open the sign-in sheet, with the route to open after it. */
export type LoginPrompt = {
  open: boolean;
  type: LoginResume;
  navigation?: Destination;
};

export type GridName = 'Grid11Svg' | 'Grid21Svg' | 'Grid22Svg' | 'Grid333Svg';

/** Delivery time in days, from the API; empty until it is known. */
export type DeliverySla = number | '';

const initialState = {
  /** Raised whenever a session ends; responses to requests of an earlier one are dropped. */
  sessionId: 0,
  /** The stored login has been read. Until then nothing is rendered or requested. */
  isLoginRestored: false,
  pinCode: '',
  deliverySla: '' as DeliverySla,
  deliveryEdd: '',
  deliveryPromiseArea: null as DeliveryArea | null,
  /** Customer id; an empty string when signed out. */
  userId: '',
  isXUser: false,
  isSoundOn: false,
  showLoginModal: false,
  actionBeforeLogin: '' as LoginResume,
  navigationAfterLogin: null as Destination | null,
  isLoggedInInThisSession: false,
  showAppUpdateScreen: false,
  isHardUpdate: false,
  showReelsLayout: true,
  showImageSearch: false,
  selectedPLPGrid: 'Grid22Svg' as GridName,
  addedToBagSuccessVariant: 'modal',
  newArrivalsGrid: 'Grid22Svg' as GridName,
  isPlusStore: false,
  /** The plus store has been shown at least once since the app started. */
  isPlusSession: false,
  luckySizeGrid: 'Grid22Svg' as GridName,
  multiAreaModalData: [] as DeliveryArea[],
  openMultiAreaModal: false,
  showNotificationNudge: false,
  isNotificationNudgeDisplayedInSession: false,
  /** The last tab chosen other than the bag; the bag's back arrow returns to it. */
  previousTab: 'HomeStack' as TabName,
  location: null as Position | null,
  showQuickInfoModal: false,
};

export type GlobalState = typeof initialState;

type AppStartState = Partial<{
  sound: boolean;
  plpGrid: GridName;
  pinCode: string;
  deliveryPromiseArea: DeliveryArea | null;
  newArrivalsGrid: GridName;
  luckySizeGrid: GridName;
}>;

export const globalSlice = createSlice({
  name: 'global',
  initialState,
  reducers: {
    setLoginRestored(state) {
      state.isLoginRestored = true;
    },
    setAppStartState(state, { payload }: PayloadAction<AppStartState>) {
      state.isSoundOn = !!payload.sound;
      state.selectedPLPGrid = payload.plpGrid || state.selectedPLPGrid;
      state.pinCode = payload.pinCode || state.pinCode;
      state.deliveryPromiseArea = payload.deliveryPromiseArea || state.deliveryPromiseArea;
      state.newArrivalsGrid = payload.newArrivalsGrid || state.newArrivalsGrid;
      state.luckySizeGrid = payload.luckySizeGrid || state.luckySizeGrid;
    },
    setDeliveryPromise(
      state,
      {
        payload,
      }: PayloadAction<{ pincode: string; areaObj: DeliveryArea | null; sla: DeliverySla; edd: string }>,
    ) {
      state.pinCode = payload.pincode;
      state.deliveryPromiseArea = payload.areaObj;
      state.deliverySla = payload.sla;
      state.deliveryEdd = payload.edd;
    },
    setPinCode(state, { payload }: PayloadAction<string>) {
      state.pinCode = payload;
    },
    setMultiAreaModalData(state, { payload }: PayloadAction<DeliveryArea[]>) {
      state.multiAreaModalData = payload;
    },
    setOpenMultiAreaModal(state, { payload }: PayloadAction<boolean>) {
      state.openMultiAreaModal = payload;
    },
    setUserId(state, { payload }: PayloadAction<string>) {
      state.userId = payload;
    },
    setIsXUser(state, { payload }: PayloadAction<boolean>) {
      state.isXUser = payload;
    },
    setSound(state, { payload }: PayloadAction<boolean>) {
      state.isSoundOn = payload;
    },
    setShowLoginModal(state, { payload }: PayloadAction<LoginPrompt>) {
      state.showLoginModal = payload.open;
      state.actionBeforeLogin = payload.type;
      state.navigationAfterLogin = payload.navigation ?? null;
    },
    setIsLoggedInInThisSession(state, { payload }: PayloadAction<boolean>) {
      state.isLoggedInInThisSession = payload;
    },
    setShowAppUpdateScreen(
      state,
      { payload }: PayloadAction<{ showAppUpdateScreen: boolean; isHardUpdate: boolean }>,
    ) {
      state.showAppUpdateScreen = payload.showAppUpdateScreen;
      state.isHardUpdate = payload.isHardUpdate;
    },
    setSelectedPLPGrid(state, { payload }: PayloadAction<GridName>) {
      state.selectedPLPGrid = payload || state.selectedPLPGrid;
    },
    setNewArrivalsGrid(state, { payload }: PayloadAction<GridName>) {
      state.newArrivalsGrid = payload || state.newArrivalsGrid;
    },
    setLuckySizeGrid(state, { payload }: PayloadAction<GridName>) {
      state.luckySizeGrid = payload || state.luckySizeGrid;
    },
    setShowImageSearch(state, { payload }: PayloadAction<boolean>) {
      state.showImageSearch = payload;
    },
    setAddedToBagSuccessVariant(state, { payload }: PayloadAction<string | undefined>) {
      state.addedToBagSuccessVariant = payload || state.addedToBagSuccessVariant;
    },
    setIsPlusStore(state, { payload }: PayloadAction<boolean>) {
      state.isPlusStore = payload;
      state.isPlusSession ||= payload;
    },
    setShowNotificationNudge(state, { payload }: PayloadAction<boolean>) {
      state.showNotificationNudge = payload;
    },
    setIsNotificationNudgeDisplayedInSession(state, { payload }: PayloadAction<boolean>) {
      state.isNotificationNudgeDisplayedInSession = payload;
    },
    setPreviousTab(state, { payload }: PayloadAction<TabName>) {
      state.previousTab = payload;
    },
    /** The position also goes into local storage, for the next start (see `keepPosition`). */
    setLocation(state, { payload }: PayloadAction<Position | null>) {
      state.location = payload;
    },
    setShowQuickInfoModal(state, { payload }: PayloadAction<boolean>) {
      state.showQuickInfoModal = payload;
    },
  },
  extraReducers: (builder) =>
    builder.addCase(endSession, (state) => {
      state.sessionId += 1;
    }),
});

export const {
  setLoginRestored,
  setAppStartState,
  setDeliveryPromise,
  setPinCode,
  setMultiAreaModalData,
  setOpenMultiAreaModal,
  setUserId,
  setIsXUser,
  setSound,
  setShowLoginModal,
  setIsLoggedInInThisSession,
  setShowAppUpdateScreen,
  setSelectedPLPGrid,
  setNewArrivalsGrid,
  setLuckySizeGrid,
  setAddedToBagSuccessVariant,
  setShowImageSearch,
  setIsPlusStore,
  setShowNotificationNudge,
  setIsNotificationNudgeDisplayedInSession,
  setPreviousTab,
  setLocation,
  setShowQuickInfoModal,
} = globalSlice.actions;
