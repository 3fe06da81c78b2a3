import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { updateQuickComInventory } from '#/features/delivery/quickDelivery';
import type { Position } from '#/features/delivery/types';
import { checkOOS, checkQuickCom } from './stock';
import type { CartLine, ClubStatus, FloatingWidgetData, GiftWrap, LoyaltyStatus } from './types';

/** The product that the next size sheet, or a wishlist add put off until after sign-in, is about. */
export type SelectedProduct = {
  /** The record's own id, as the caller holds it. */
  id: string | number;
  productId: string | number;
  productVariantId?: string | number;
  productType?: string;
  productTitle?: string;
  sellingPrice?: number;
  size?: string;
  quantity?: number;
};

export type CartQuery = {
  jwtToken: string;
  productDetails?: boolean;
  /** Takes over the lines; otherwise only their count counts. */
  refetch?: boolean;
};

export type CartAnswer = {
  refetch?: boolean;
  data: { items: CartLine[] };
  /** Where the shopper is, and what quick delivery can do there. */
  location?: Partial<Position> | null;
  isQCEligible?: boolean;
  eligibleDistanceInKm?: number;
};

export type CartAdd = {
  /** "PUT" sets how many there are to be; otherwise they come on top. */
  method?: 'POST' | 'PUT';
  params: {
    product_id: number | string;
    product_variant_id: number | string;
    quantity: number;
    size: string | null;
    type: 'cart';
  };
  /** Empty for a guest, whose bag is kept on the phone. */
  jwtToken?: string;
  /** False: the bag's lines and their number stay as they are. */
  addToList?: boolean;
  /** False: whoever asked does not wait to hear that it worked. */
  needSuccess?: boolean;
};

export type CartAdded = Pick<CartAdd, 'addToList' | 'needSuccess'> & {
  data: CartLine;
  /** So many units came on top. */
  added: number;
};

export type AddStatus = { success: boolean; error: boolean; loading: boolean };

export type WalletQuery = { jwtToken: string; callV2?: boolean; updateXBanner?: boolean };

const initialState = {
  /** The bag's lines, newest first; empty until the bag is opened, though `quantity` is known before. */
  cartProductList: [] as CartLine[],
  /** Units in the bag. */
  quantity: 0,
  hasQuickComProducts: false,
  /** How the last add went, by product. */
  addedToCart: {} as Record<string, AddStatus | undefined>,
  selectedProduct: null as SelectedProduct | null,

  // Wallet and club
  isXEligibilityLoading: false,
  walletBalance: 0,
  profileThreshold: 0,
  profileBackground: '',
  xEligibility: {
    is_eligible: false,
    is_active: false,
    amount_left: null,
    coins_balance: null,
    net_spent: null,
    amount_saved: null,
    gift_eligibility: false,
    gift_ids: [],
    streak_gift_ids: [],
    welcome_gift_flag: false,
    squence_number: 0,
    next_order_dif: 0,
    gift_redeemed_streaks: [],
    streak_pattern: [],
    streak_count: 1,
    welcome_coins: 0,
    min_mov_for_free_gift: 1500,
  } as ClubStatus,
  floatingProductsData: null as FloatingWidgetData | null,

  giftWrapData: { eligible: false } as GiftWrap,
};

const status = (name: keyof AddStatus): AddStatus => ({
  success: false,
  error: false,
  loading: false,
  [name]: true,
});

const newestFirst = (lines: CartLine[]) =>
  [...lines].sort((a, b) => Date.parse(b.created_at) - Date.parse(a.created_at));

export const cartSlice = createSlice({
  name: 'cart',
  initialState,
  reducers: {
    setSelectedProduct(state, { payload }: PayloadAction<SelectedProduct | null>) {
      state.selectedProduct = payload;
    },
    addCartItem(state, { payload }: PayloadAction<CartAdd>) {
      state.addedToCart = { [payload.params.product_id]: status('loading') };
    },
    addCartItemSuccess(
      state,
      { payload: { data, added, addToList = true, needSuccess = true } }: PayloadAction<CartAdded>,
    ) {
      if (needSuccess) state.addedToCart = { [data.product_id]: status('success') };
      if (!addToList) return;
      state.quantity += added;
      const line = state.cartProductList.find((each) => each.product_variant_id === data.product_variant_id);
      if (line) line.quantity = data.quantity;
      else if (state.cartProductList.length) state.cartProductList.unshift(data);
    },
    addCartItemFailure(state, { payload }: PayloadAction<number | string>) {
      state.addedToCart = { [payload]: status('error') };
    },
    fetchCartItem(_state, _action: PayloadAction<CartQuery>) {},
    fetchCartItemSuccess(state, { payload }: PayloadAction<CartAnswer>) {
      const { refetch, data, location, isQCEligible = false, eligibleDistanceInKm } = payload;
      state.quantity = data.items.reduce((sum, line) => sum + line.quantity, 0);
      if (!refetch) return;
      state.cartProductList = newestFirst(data.items).map((line) => {
        const variants =
          line.variants &&
          (location
            ? updateQuickComInventory(line.variants, location, eligibleDistanceInKm, true)
            : line.variants);
        return {
          ...line,
          isOutOfStock: checkOOS(variants, line.size, isQCEligible),
          isQuickComProduct: checkQuickCom(variants, line.size),
        };
      });
      state.hasQuickComProducts = state.cartProductList.some((line) => line.isQuickComProduct);
    },
    fetchCartItemFailure() {},
    fetchWalletBalance(state, _action: PayloadAction<WalletQuery>) {
      state.isXEligibilityLoading = true;
    },
    fetchWalletBalanceSuccess(state, { payload }: PayloadAction<LoyaltyStatus>) {
      state.isXEligibilityLoading = false;
      state.walletBalance = Number(payload.wallet_balance);
      state.profileThreshold = payload.profile_thresold;
      state.profileBackground = payload.profile_backgroud_image;
      state.xEligibility = payload.x_info;
      if (payload.products_data?.products.length) state.floatingProductsData = payload.products_data;
    },
    fetchWalletBalanceFailure(state) {
      state.isXEligibilityLoading = false;
    },
    setGiftWrapData(state, { payload }: PayloadAction<GiftWrap | undefined>) {
      state.giftWrapData = payload ?? state.giftWrapData;
    },
  },
});

export const {
  setSelectedProduct,
  addCartItem,
  addCartItemSuccess,
  addCartItemFailure,
  fetchCartItem,
  fetchCartItemSuccess,
  fetchCartItemFailure,
  fetchWalletBalance,
  fetchWalletBalanceSuccess,
  fetchWalletBalanceFailure,
  setGiftWrapData,
} = cartSlice.actions;
