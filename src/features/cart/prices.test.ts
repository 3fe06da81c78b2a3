import { act, renderHook } from '@testing-library/react-native';
import { createStore, type RootState } from '#/app/store';
import { useAppSelector } from '#/core/store';
import { setAppliedCouponDetails } from '#/features/coupons/couponSlice';
import type { AppliedCoupon, CouponOffer, ValidatedCoupon } from '#/features/coupons/types';
import { inApp } from '#/ui/testing';
import { setCartItems } from './cartSlice';
import { selectCartTotals } from './prices';
import type { CartLine } from './types';
import { usePriceClock } from './usePriceClock';
import { noClubStatus } from './walletState';

const line = (id: number, selling_price?: number, quantity = 1, mrp = selling_price): CartLine => ({
  product_id: id,
  product_variant_id: id * 10,
  size: 'M',
  created_at: '',
  quantity,
  selling_price,
  mrp,
});

type Scene = { [Key in keyof RootState]?: Partial<RootState[Key]> };
const initial = createStore().getState();

function stateOf(lines: CartLine[], ...scenes: Scene[]) {
  const quantity = lines.reduce((sum, each) => sum + each.quantity, 0);
  const state: Record<string, object> = { ...initial };
  for (const scene of [{ cart: { cartProductList: lines, quantity } }, ...scenes]) {
    for (const [key, fields] of Object.entries(scene)) state[key] = { ...state[key], ...fields };
  }
  return state as RootState;
}

const sale = (percentageOff: number): Scene => ({
  SaleHome: {
    saleStartDate: '2000-01-01T00:00:00Z',
    saleEndDate: '2999-01-01T00:00:00Z',
    saleProductsMap: { 1: true },
    percentageOff,
    areCoinsEnabled: false,
  },
});
const drop = (end_time = Date.now() + 1e9): Scene => ({
  wtw: {
    launchingSoonSkus1: [1],
    launchingSoonOfferDetails: { start_time: 1, end_time, discount_value: 100 } as never,
  },
});
const member = { ...noClubStatus, is_eligible: true, is_active: true, coins_balance: 500 };
const coins: Scene = { cart: { xEligibility: member, areCoinsApplied: true } };
const gift: Scene = {
  cart: { xEligibility: { ...member, gift_eligibility: true, streak_gift_ids: [2] }, freeGiftVariant: 20 },
};
const ten: CouponOffer = {
  code: 'TEN',
  description: '',
  Terms: [],
  discount_percentage: 10,
  minimum_purchase: 999,
  position: 1,
};
const coupon = (appliedCoupon: AppliedCoupon): Scene => ({
  coupon: { couponItemList: [ten], appliedCoupon },
});
const typed = (code: string, response: Partial<ValidatedCoupon>) =>
  coupon({ code, validation: { code, eligible: true, judgedAmount: 1000, value: -10, ...response } });
const flat = typed('FLAT', { product_specific: false, value: -300, value_type: 'fixed_amount' });

test.each<[string, RootState, object]>([
  [
    'a marked-down line',
    stateOf([line(1, 400, 2, 500)]),
    { totalCartValue: 1000, discountValue: 200, couponEligibleAmount: 0, grandTotal: 800 },
  ],
  [
    'a sale, to the paisa',
    stateOf([line(1, 998, 3)], sale(20)),
    { totalSalePurchaseValue: 598.8, grandTotal: 598.8 },
  ],
  ['a sale without a percentage', stateOf([line(1, 998)], sale(0)), { grandTotal: 998 }],
  ['a fixed drop discount, per unit', stateOf([line(1, 1000, 2)], drop()), { grandTotal: 1800 }],
  ['a line without a price', stateOf([line(1), line(2, 500)]), { grandTotal: 500, hasOOSProducts: true }],
  [
    'a gift at its threshold',
    stateOf([line(1, 1500), line(2, 700)], gift),
    { discountValue: 700, grandTotal: 1500 },
  ],
  [
    'a gift one rupee short',
    stateOf([line(1, 1499), line(2, 700)], gift),
    { giftShortfall: 1, grandTotal: 2199 },
  ],
  [
    'a gift on sale, which does not count towards itself',
    stateOf([line(1, 1400), line(2, 700)], gift, sale(50), { SaleHome: { saleProductsMap: { 2: true } } }),
    { giftShortfall: 100 },
  ],
  ['coins up to what is left', stateOf([line(1, 300)], coins), { appliedXCoins: 300, grandTotal: 0 }],
  [
    'coins beside sale lines and wallet',
    stateOf([line(1, 200), line(2, 400)], coins, sale(50), { cart: { walletBalance: 350 } }),
    { walletDiscount: 350, appliedXCoins: 150, grandTotal: 0 },
  ],
  ['sale lines alone, which coins cannot pay', stateOf([line(1, 200)], sale(50)), { payableByCoins: 0 }],
  [
    'what coins could pay for a shopper who has none',
    stateOf([line(1, 200), line(2, 400)], sale(50), { cart: { walletBalance: 150 } }),
    { payableByCoins: 350, usableXCoins: 0 },
  ],
  [
    'the quick fee, partly from the wallet',
    stateOf([line(1, 300)], { cart: { walletBalance: 310, isQuickComSelected: true } }),
    { shippingFee: 49, shippingWalletDiscount: 10, walletDiscount: 310, grandTotal: 39 },
  ],
  [
    'a listed coupon, on full-price lines only',
    stateOf([line(1, 999), line(2, 400, 1, 500)], coupon({ code: 'TEN' })),
    { couponTotal: 100, grandTotal: 1299 },
  ],
  [
    'a listed product coupon, once',
    stateOf([line(1, 995), line(2, 745, 2), line(3, 100)], typed('TEN', { eligible_product_ids: [1, '2'] })),
    { appliedCouponDetails: { code: 'TEN', price: 0 }, couponDiscount: 249, grandTotal: 2336 },
  ],
  ['a typed code on a larger bag', stateOf([line(1, 1200)], flat), { grandTotal: 900 }],
  [
    'a typed code on a smaller bag',
    stateOf([line(1, 900)], flat),
    { appliedCouponDetails: { code: '' }, grandTotal: 900 },
  ],
])('totals: %s', (_, state, expected) => {
  expect(selectCartTotals(state)).toMatchObject(expected);
  expect(selectCartTotals({ ...state })).toBe(selectCartTotals(state));
});

test('a coupon change releases the coins, and a dropped coupon does not come back', () => {
  const store = createStore(stateOf([line(1, 1000)], coins, coupon({ code: '' })));
  store.dispatch(setAppliedCouponDetails({ code: 'TEN' }));
  expect(selectCartTotals(store.getState()).grandTotal).toBe(900);
  store.dispatch(setCartItems([line(1, 500)]));
  store.dispatch(setCartItems([line(1, 1000)]));
  expect(selectCartTotals(store.getState()).grandTotal).toBe(1000);
});

test('the total on screen changes when the drop ends', () => {
  jest.useFakeTimers();
  const store = createStore(stateOf([line(1, 1000)], drop(Date.now() + 90_000)));
  const { result } = renderHook(
    () => {
      usePriceClock();
      return useAppSelector(selectCartTotals).grandTotal;
    },
    { wrapper: inApp(store) },
  );
  expect(result.current).toBe(900);
  act(() => jest.advanceTimersByTime(90_000));
  expect(result.current).toBe(1000);
  jest.useRealTimers();
});
