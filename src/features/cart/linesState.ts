import type { PayloadAction } from '@reduxjs/toolkit';
import { sortCartList } from './lines';
import { type Reach, stockFlags } from './stock';
import type { CartAdd, CartDelete, CartLine, CartQuery, GuestBagMove, SelectedProduct } from './types';

export type AddStatus = {
  success: boolean;
  error: boolean;
  loading: boolean;
};

type CartLoaded = Reach & { refetch?: boolean; data: { items: CartLine[] } };
type CartAdded = Reach & { data: CartLine };

/** The part of the `cart` slice that holds the lines and the shopper's choices. Amounts are derived in `prices.ts`. */
export const linesState = {
  /** Newest first. Empty until `isBagLoaded`. */
  cartProductList: [] as CartLine[],
  isBagLoaded: false,
  hasBagFailed: false,
  /** A sign-in has still to move the guest's lines, or to lead on from the bag: it shows its placeholder. */
  isBagHeld: false,
  /** Units by variant id; known from the start, before the lines are loaded. */
  unitsByVariant: {} as Record<string, number>,
  /** The sum of `unitsByVariant`: the badge. */
  quantity: 0,
  /** Status of the last add, by product id. */
  addedToCart: {} as Record<string, AddStatus | undefined>,
  /** Units by variant id that checkout has refused as sold out. The stock that comes with the bag can lag behind. */
  refusedUnits: {} as Record<string, number | undefined>,
  /** By variant id. */
  isDeleteLoading: {} as Record<string, boolean | undefined>,
  selectedProduct: null as SelectedProduct | null,
  showOOSErrorToast: false,

  /** Released by every change of the lines or the coupon. */
  areCoinsApplied: false,
  /** A change of the lines was requested after the coins were applied, so its response releases them. */
  areCoinsOld: false,
  /** Null until the shipping page has set it. */
  isQuickComSelected: null as boolean | null,
  /** The variant chosen as the streak gift; mirrors local storage. */
  freeGiftVariant: null as number | null,
};

type State = typeof linesState;

const status = (name: 'success' | 'error' | 'loading'): AddStatus => ({
  success: false,
  error: false,
  loading: false,
  [name]: true,
});

const unitsOf = (lines: CartLine[]) =>
  Object.fromEntries(lines.map((line) => [line.product_variant_id, line.quantity]));

/** A line that checkout has refused stays sold out until it is removed, changed or accepted, or the bag says the same. */
function flagsOf({ refusedUnits }: State, line: CartLine, reach: Reach) {
  const { product_variant_id: id, quantity } = line;
  const flags = stockFlags(line, reach);
  if (flags.isOutOfStock) delete refusedUnits[id];
  return refusedUnits[id] === quantity ? { ...flags, isOutOfStock: true, unitsLeft: 0 } : flags;
}

function setUnits(state: State, units: State['unitsByVariant'], keepsCoins = false) {
  const ids = Object.keys({ ...state.unitsByVariant, ...units });
  const isChanged = ids.some((id) => units[id] !== state.unitsByVariant[id]);
  if (isChanged && !keepsCoins) state.areCoinsApplied = false;
  for (const id of ids) if (units[id] !== state.refusedUnits[id]) delete state.refusedUnits[id];
  state.unitsByVariant = units;
  state.quantity = Object.values(units).reduce((sum, count) => sum + count, 0);
}

function setLines(state: State, lines: CartLine[]) {
  state.cartProductList = sortCartList(lines);
  state.isBagLoaded = true;
  state.hasBagFailed = false;
  setUnits(state, unitsOf(lines));
}

export const linesReducers = {
  fetchCartItem(state: State, { payload }: PayloadAction<CartQuery>) {
    if (payload.refetch) state.hasBagFailed = false;
  },
  fetchCartItemSuccess(state: State, { payload: { refetch, data, ...reach } }: PayloadAction<CartLoaded>) {
    if (!refetch) return setUnits(state, unitsOf(data.items));
    setLines(
      state,
      data.items.map((line) => ({ ...line, ...flagsOf(state, line, reach) })),
    );
  },
  fetchCartItemFailure(state: State, { payload }: PayloadAction<Pick<CartQuery, 'refetch'>>) {
    if (payload.refetch) state.hasBagFailed = true;
  },
  setCartItems(state: State, { payload }: PayloadAction<CartLine[]>) {
    setLines(state, payload);
    state.isQuickComSelected = null;
  },

  setIsBagHeld(state: State, { payload }: PayloadAction<boolean>) {
    state.isBagHeld = payload;
  },
  /** Succeeds when every guest line is in the shopper's bag and that bag is loaded. */
  mergeGuestBag(state: State, { payload }: PayloadAction<GuestBagMove>) {
    if (payload.isRepeat) return;
    state.cartProductList = [];
    state.isBagLoaded = false;
    state.hasBagFailed = false;
  },
  mergeGuestBagFailure(state: State) {
    state.hasBagFailed = !state.isBagLoaded;
  },

  addCartItem(state: State, { payload }: PayloadAction<CartAdd>) {
    state.addedToCart = { [payload.params.product_id]: status('loading') };
    state.areCoinsOld = true;
  },
  addCartItemSuccess(state: State, { payload }: PayloadAction<CartAdded>) {
    const { data, ...reach } = payload;
    state.addedToCart = { [data.product_id]: status('success') };
    const units = { ...state.unitsByVariant, [data.product_variant_id]: data.quantity };
    setUnits(state, units, !state.areCoinsOld);
    if (!state.isBagLoaded) return;
    const added = { ...data, ...flagsOf(state, data, reach) };
    const line = state.cartProductList.find((each) => each.product_variant_id === data.product_variant_id);
    if (line) Object.assign(line, added);
    else state.cartProductList.unshift(added);
  },
  addCartItemFailure(state: State, { payload: productId }: PayloadAction<number | string>) {
    state.addedToCart = { [productId]: status('error') };
  },

  deleteCartItem(state: State, { payload }: PayloadAction<CartDelete>) {
    for (const line of payload.params) state.isDeleteLoading[line.product_variant_id] = true;
    state.areCoinsOld = true;
  },
  deleteCartItemSuccess(state: State, { payload: variantIds }: PayloadAction<number[]>) {
    const units = { ...state.unitsByVariant };
    for (const id of variantIds) {
      delete state.isDeleteLoading[id];
      delete units[id];
    }
    setUnits(state, units, !state.areCoinsOld);
    state.cartProductList = state.cartProductList.filter(
      (line) => !variantIds.includes(line.product_variant_id),
    );
  },
  deleteCartItemFailure(state: State, { payload: variantIds }: PayloadAction<number[]>) {
    for (const id of variantIds) delete state.isDeleteLoading[id];
  },

  /** Updates the stock and quick-delivery flags for a new position. */
  markCartLines(state: State, { payload }: PayloadAction<Reach>) {
    for (const line of state.cartProductList) Object.assign(line, flagsOf(state, line, payload));
  },
  setOOSForStaleInventory(
    state: State,
    { payload }: PayloadAction<{ outOfStockItems: (number | string)[] }>,
  ) {
    const soldOut = payload.outOfStockItems.map(Number);
    state.refusedUnits = {};
    for (const line of state.cartProductList) {
      const isSoldOut = soldOut.includes(line.product_variant_id);
      line.isOutOfStock = !!line.isGone || isSoldOut;
      if (!isSoldOut) continue;
      line.unitsLeft = 0;
      state.refusedUnits[line.product_variant_id] = line.quantity;
    }
  },
  /** Checkout takes lines that it had refused. */
  acceptCartLines(state: State, { payload }: PayloadAction<Reach & { variantIds: number[] }>) {
    for (const id of payload.variantIds) delete state.refusedUnits[id];
    for (const line of state.cartProductList) Object.assign(line, flagsOf(state, line, payload));
  },
  setShowOOSErrorToast(state: State, { payload }: PayloadAction<boolean>) {
    state.showOOSErrorToast = payload;
  },
  setSelectedProduct(state: State, { payload }: PayloadAction<SelectedProduct | null>) {
    state.selectedProduct = payload;
  },

  setAreCoinsApplied(state: State, { payload }: PayloadAction<boolean>) {
    state.areCoinsApplied = payload;
    state.areCoinsOld = false;
  },
  setIsQuickComSelected(state: State, { payload }: PayloadAction<boolean | null>) {
    state.isQuickComSelected = payload;
  },
  setFreeGiftVariant(state: State, { payload }: PayloadAction<number | null>) {
    state.freeGiftVariant = payload;
  },
};
