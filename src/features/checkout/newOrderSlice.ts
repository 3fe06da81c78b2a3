import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { DeliveryAddress } from '#/features/address/types';
import type { Initiation } from './initiation';
import type {
  CardToken,
  ConfirmationPayload,
  InventoryLine,
  OrderConfirmation,
  OrderGroup,
  PaymentInfo,
} from './types';

export type InitiateRequest = {
  address: DeliveryAddress;
  pincode: string;
  /** See `wasBalanceRefused`. */
  isBalanceConfirmed?: boolean;
};
export type CardTokenRequest = { jwtToken: string; customer_id: string | null };
type Confirmed = { order_id: string; confirmation: OrderConfirmation };

const initialState = {
  /** The shopper's customer id at the gateway. */
  razorpay_customer_id: null as string | null,
  savedVPA: [] as string[],
  usedCard: false,
  card_tokens: [] as CardToken[],
  /** The saved cards must be fetched before they are shown next. */
  card_refetch: true,

  /** The shipping page's split of the bag; used only while quick delivery is chosen. */
  omniItems: [] as InventoryLine[],
  quickComItems: [] as InventoryLine[],

  /** An initiate request is running. */
  paymentLoading: false,
  /** Raised by every initiate request and reset, so that an outdated response is dropped. */
  initiateQuery: 0,
  initiation: null as Initiation | null,

  /** From the start of a payment to its failure, or to the thank-you page. Nothing refreshes the bag meanwhile. */
  isPaying: false,
  /** The confirmation of the order that was placed; never an undecided or failed one. */
  orderConfirmationStatus: null as OrderConfirmation | null,
  /** Quick-delivery orders first. */
  order_numbers: [] as OrderGroup['orders'],
};

/** "pending" is an order that is placed and paid on delivery. */
export const isPlaced = ({ payment_status }: OrderConfirmation) =>
  payment_status === 'paid' || payment_status === 'pending';

export const newOrderSlice = createSlice({
  name: 'newOrder',
  initialState,
  reducers: {
    fetchPaymentInfo(_state, _action: PayloadAction<{ jwtToken: string }>) {},
    fetchPaymentInfoSuccess(state, { payload }: PayloadAction<PaymentInfo>) {
      state.razorpay_customer_id = payload.razorpay_user_id;
      state.savedVPA = payload.vpa_list;
      state.usedCard = payload.used_card;
    },
    fetchPaymentInfoFailure(state) {
      state.razorpay_customer_id = null;
      state.savedVPA = [];
      state.usedCard = false;
    },

    fetchCardToken(state, _action: PayloadAction<CardTokenRequest>) {
      state.card_tokens = [];
      state.card_refetch = true;
    },
    fetchCardTokenSuccess(state, { payload }: PayloadAction<{ tokens: CardToken[] }>) {
      state.card_tokens = payload.tokens;
      state.card_refetch = false;
    },
    fetchCardTokenFailure(state) {
      state.card_tokens = [];
      state.card_refetch = true;
    },
    resetCardRefetch(state) {
      state.card_refetch = true;
    },

    setOmniItems(state, { payload }: PayloadAction<InventoryLine[]>) {
      state.omniItems = payload;
    },
    setQuickComItems(state, { payload }: PayloadAction<InventoryLine[]>) {
      state.quickComItems = payload;
    },

    /** Builds the order from the bag and initiates it. */
    fetchInitiatePayment(state, _action: PayloadAction<InitiateRequest>) {
      state.paymentLoading = true;
      state.initiateQuery += 1;
      state.initiation = null;
    },
    fetchInitiatePaymentSuccess(state, { payload }: PayloadAction<Initiation>) {
      state.paymentLoading = false;
      state.initiation = payload;
      state.orderConfirmationStatus = null;
      state.order_numbers = [];
    },
    fetchInitiatePaymentOutOfStock(state, _action: PayloadAction<{ outOfStockItems: number[] }>) {
      state.paymentLoading = false;
    },
    fetchInitiatePaymentFailure(state) {
      state.paymentLoading = false;
    },
    /** Forgets the initiation, with its order id and pay-later offers, and drops a response still on its way. */
    resetInitiateStates(state) {
      state.paymentLoading = false;
      state.initiateQuery += 1;
      state.initiation = null;
    },
    /** For an order that was paid after a return to the bag had forgotten it. */
    restoreInitiation(state, { payload }: PayloadAction<Initiation>) {
      state.initiation = payload;
    },

    setIsPaying(state, { payload }: PayloadAction<boolean>) {
      state.isPaying = payload;
    },
    fetchOrderConfirmationStatus(_state, _action: PayloadAction<ConfirmationPayload>) {},
    fetchOrderConfirmationStatusSuccessNew(state, { payload }: PayloadAction<Confirmed>) {
      const { order_id, confirmation } = payload;
      const isOfEarlierOrder = !!state.initiation && state.initiation.order_id !== order_id;
      if (isOfEarlierOrder || state.orderConfirmationStatus || !isPlaced(confirmation)) return;
      state.orderConfirmationStatus = confirmation;
      state.order_numbers = [...(confirmation.quick_com?.orders ?? []), ...(confirmation.omni?.orders ?? [])];
    },
    fetchOrderConfirmationStatusFailure() {},
  },
});

export const {
  fetchPaymentInfo,
  fetchPaymentInfoSuccess,
  fetchPaymentInfoFailure,
  fetchCardToken,
  fetchCardTokenSuccess,
  fetchCardTokenFailure,
  resetCardRefetch,
  setOmniItems,
  setQuickComItems,
  fetchInitiatePayment,
  fetchInitiatePaymentSuccess,
  fetchInitiatePaymentOutOfStock,
  fetchInitiatePaymentFailure,
  resetInitiateStates,
  restoreInitiation,
  setIsPaying,
  fetchOrderConfirmationStatus,
  fetchOrderConfirmationStatusSuccessNew,
  fetchOrderConfirmationStatusFailure,
} = newOrderSlice.actions;
