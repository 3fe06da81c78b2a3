/*
 * Holds the state of the gift card feature: loaded content, paged past purchases, the purchase in
 * progress and the last redemption. Components and the background task change it only through the
 * actions exported at the end. Reducers may assign to `state` directly, because Redux Toolkit runs
 * them on an Immer draft.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { failPage, initialPaging, type Page, receivePage, requestPage } from '#/core/store/paging';
import type { PaymentMethods } from '#/features/checkout/types';
import type {
  GiftCardDesign,
  GiftCardFaq,
  GiftCardFormData,
  GiftCardRecord,
  InitiatedGiftCard,
  Redemption,
} from './types';

/**
 * For the terms and the designs an empty array means "not loaded": their components request them
 * while the list is empty and show a placeholder.
 */
const initialState = {
  giftCardTermsAndConditions: [] as string[],
  giftCardFaqs: [] as GiftCardFaq[],
  giftCardList: [] as GiftCardDesign[],

  giftCardPastPurchases: [] as GiftCardRecord[],
  pastPurchasesPaging: initialPaging,

  selectedGiftCardStyle: null as GiftCardDesign | null,
  /** The form as it was last validated; the next purchase starts from it. */
  giftCardFormData: null as GiftCardFormData | null,

  /** The gateway's id of the order being paid; empty when there is none. */
  razorpayOrderId: '',
  /** Rupees. */
  amount: 0,
  allPaymentMethods: {} as PaymentMethods,
  /** The card of the last confirmed payment. */
  giftCardSuccessResponse: null as GiftCardRecord | null,

  /** The success toast shows while this is set. */
  redeemSuccessResponse: null as Redemption | null,
};

export const giftCardSlice = createSlice({
  name: 'giftCard',
  initialState,
  reducers: {
    setGiftCardTermsAndConditions(state, { payload }: PayloadAction<string[]>) {
      state.giftCardTermsAndConditions = payload;
    },
    setGiftCardFaqs(state, { payload }: PayloadAction<GiftCardFaq[]>) {
      state.giftCardFaqs = payload;
    },
    setGiftCardList(state, { payload }: PayloadAction<GiftCardDesign[]>) {
      state.giftCardList = payload;
    },

    // Touches the paging state only; the cards already listed stay until an answer arrives. The
    // action carries `restart` and no page number, which the saga's worker receives separately.
    fetchGiftCardPastPurchases(state, { payload }: PayloadAction<{ restart: boolean }>) {
      requestPage(state.pastPurchasesPaging, payload.restart);
    },
    setGiftCardPastPurchases(state, { payload }: PayloadAction<Page<GiftCardRecord>>) {
      // `paging` is still part of the draft after destructuring, so `receivePage` can update it in
      // place, while the new list is its return value and has to be assigned.
      const { pastPurchasesPaging: paging, giftCardPastPurchases: cards } = state;
      state.giftCardPastPurchases = receivePage(paging, cards, payload, ({ id }) => id);
    },
    // Cards from earlier pages are kept when a later page fails.
    fetchGiftCardPastPurchasesFailure(state) {
      failPage(state.pastPurchasesPaging);
    },

    // Null clears the choice.
    setSelectedGiftCardStyle(state, { payload }: PayloadAction<GiftCardDesign | null>) {
      state.selectedGiftCardStyle = payload;
    },
    setGiftCardFormData(state, { payload }: PayloadAction<GiftCardFormData>) {
      state.giftCardFormData = payload;
    },

    // Sets id, amount and payment methods in one action, so that no render sees the id of one
    // order with the amount of another. The caller adds the amount, because the API's result does
    // not include it.
    setInitiateGiftCard(state, { payload }: PayloadAction<InitiatedGiftCard & { amount: number }>) {
      state.razorpayOrderId = payload.order.order.id;
      state.amount = payload.amount;
      state.allPaymentMethods = payload.payment_methods;
    },
    // Changes the id alone; amount and payment methods keep their values, so an empty id is what
    // marks that no order is being paid.
    setRazorpayOrderId(state, { payload }: PayloadAction<string>) {
      state.razorpayOrderId = payload;
    },
    // Takes no null, so the card stays until the next confirmed payment replaces it.
    setGiftCardSuccessResponse(state, { payload }: PayloadAction<GiftCardRecord>) {
      state.giftCardSuccessResponse = payload;
    },

    // Set with the redeemed amount to show the toast, and with null when it hides.
    setRedeemSuccessResponse(state, { payload }: PayloadAction<Redemption | null>) {
      state.redeemSuccessResponse = payload;
    },
  },
});

export const {
  setGiftCardTermsAndConditions,
  setGiftCardFaqs,
  setGiftCardList,
  fetchGiftCardPastPurchases,
  setGiftCardPastPurchases,
  fetchGiftCardPastPurchasesFailure,
  setSelectedGiftCardStyle,
  setGiftCardFormData,
  setInitiateGiftCard,
  setRazorpayOrderId,
  setGiftCardSuccessResponse,
  setRedeemSuccessResponse,
} = giftCardSlice.actions;
