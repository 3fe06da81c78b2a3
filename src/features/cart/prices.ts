import { lruMemoize } from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';
import type { RootState } from '#/core/store';
import { calculateSalePrice, calculateWTWPricing, type LaunchOffer, roundOff } from '#/core/utils/prices';
import { couponSaving } from '#/features/coupons/couponRules';
import { saleWindow } from '#/features/sale/useSale';
import { hasPrice } from './lines';
import type { CartLine, ClubStatus } from './types';

/** The sale and the drop as they stand now; each is null outside its time. */
export type PriceRules = {
  sale: Pick<RootState['SaleHome'], 'saleProductsMap' | 'needDiscount' | 'percentageOff'> | null;
  launch: { productIds: number[]; offer: LaunchOffer } | null;
};

type Priceable = Pick<CartLine, 'product_id' | 'mrp' | 'selling_price'>;

/** Prices one unit, for the line card, the bag and the order alike. A line without a price costs 0. */
export function priceLine(line: Priceable, { sale, launch }: PriceRules, isFree = false) {
  const sellingPrice = hasPrice(line) ? line.selling_price : 0;
  const isSale = !!sale?.saleProductsMap[line.product_id];
  const isLaunch = !!launch?.productIds.includes(line.product_id);
  let price = sellingPrice;
  if (sale && isSale) price = calculateSalePrice(line.mrp, sellingPrice, sale);
  else if (launch && isLaunch) {
    const { discount_percentage, discount_value } = launch.offer;
    price = Math.max(calculateWTWPricing(sellingPrice, discount_percentage || null, discount_value), 0);
  }
  return {
    listPrice: isLaunch ? sellingPrice : line.mrp || sellingPrice,
    /** What is charged. */
    price: isFree ? 0 : roundOff(price),
    isSale,
    isLaunch,
    isMarkedDown: !!line.mrp && line.mrp !== sellingPrice,
    isFree,
  };
}

export type PricedLine = ReturnType<typeof priceLine> & { line: CartLine };

/** Whether the line is the gift on offer, unlocked or not. A line has one price, so one of several units is paid for. */
function isGiftLine(line: CartLine, club: ClubStatus, freeGiftVariant: number | null) {
  if (!club.gift_eligibility || line.quantity !== 1) return false;
  if (club.welcome_gift_flag) return club.gift_ids.includes(line.product_id);
  return club.streak_gift_ids.includes(line.product_id) && line.product_variant_id === freeGiftVariant;
}

const sum = (lines: PricedLine[], amountOf: (each: PricedLine) => number) =>
  roundOff(lines.reduce((total, each) => total + amountOf(each) * each.line.quantity, 0));

function priceBag(lines: CartLine[], rules: PriceRules, club: ClubStatus, freeGiftVariant: number | null) {
  const regular = lines.filter(hasPrice).map((line): PricedLine => ({ line, ...priceLine(line, rules) }));
  const gift = regular.find(({ line }) => isGiftLine(line, club, freeGiftVariant));
  const others = regular.filter((each) => each !== gift);
  const totalCartValue = sum(regular, (each) => each.listPrice);
  const valueWithoutGift = sum(others, (each) => each.price);
  const totalCartValueExcludingFreeGift = sum(others, (each) => each.listPrice);
  const giftShortfall = roundOff(club.min_mov_for_free_gift - valueWithoutGift);

  const pricedLines = regular.map((each) =>
    each === gift && giftShortfall <= 0 ? { ...each, ...priceLine(each.line, rules, true) } : each,
  );
  const onSale = pricedLines.filter((each) => each.isSale);
  const discounted = pricedLines.filter((each) => !each.isSale && (each.isMarkedDown || each.isLaunch));
  const payable = sum(pricedLines, (each) => each.price);
  const totalSalePurchaseValue = sum(onSale, (each) => each.price);
  const totalDiscountValue = sum(discounted, (each) => each.price);

  return {
    /** The lines that have a price, in bag order. */
    pricedLines,
    /** What the lines cost before coupon, coins and wallet. */
    payable,
    totalCartValue,
    discountValue: roundOff(totalCartValue - payable),
    totalCartValueExcludingFreeGift,
    discountValueExcludingFreeGift: roundOff(totalCartValueExcludingFreeGift - valueWithoutGift),
    /** The one line that is the gift, unlocked or not. */
    giftLine: gift?.line,
    /** Rupees still to add before the gift is free; 0 or less once it is. */
    giftShortfall,
    totalSalePurchaseValue,
    saleItemCount: sum(onSale, () => 1),
    totalDiscountValue,
    totalDiscountedItems: sum(discounted, () => 1),
    /** What the full-price lines cost. */
    couponEligibleAmount: roundOff(payable - totalSalePurchaseValue - totalDiscountValue),
    /** A line without a price holds checkout back too. */
    hasOOSProducts: lines.some((line) => line.isOutOfStock || !hasPrice(line)),
    hasQuickComProducts: lines.some((line) => line.isQuickComProduct),
  };
}

export type PricedBag = ReturnType<typeof priceBag>;

type Means = {
  walletBalance: number;
  /** 0 for a shopper who is not a member. */
  coinsBalance: number;
  areCoinsApplied: boolean;
  /** Coins may pay for sale lines. */
  areCoinsEnabled: boolean;
  shippingFee: number;
};

/** The wallet pays first, then coins. The delivery fee is paid from what is left in the wallet, never by coins. */
function payBag(bag: PricedBag, coupon: ReturnType<typeof couponSaving>, means: Means) {
  const { shippingFee } = means;
  const walletBalance = Math.max(means.walletBalance, 0);
  const subtotal = roundOff(Math.max(bag.payable - coupon.couponTotal, 0));
  const walletForLines = Math.min(walletBalance, subtotal);
  const coinLimit = means.areCoinsEnabled ? bag.payable : bag.payable - bag.totalSalePurchaseValue;
  const payableByCoins = roundOff(Math.min(coinLimit, subtotal - walletForLines));
  const usableXCoins = roundOff(Math.min(means.coinsBalance, payableByCoins));
  const appliedXCoins = means.areCoinsApplied ? usableXCoins : 0;
  const shippingWalletDiscount = roundOff(Math.min(shippingFee, walletBalance - walletForLines));
  const walletDiscount = roundOff(walletForLines + shippingWalletDiscount);
  return {
    ...bag,
    ...coupon,
    /** What coins could pay, however many the shopper has. */
    payableByCoins,
    usableXCoins,
    appliedXCoins,
    shippingFee,
    shippingWalletDiscount,
    walletDiscount,
    grandTotal: Math.max(roundOff(subtotal + shippingFee - appliedXCoins - walletDiscount), 0),
  };
}

export type CartTotals = ReturnType<typeof payBag>;

// The selectors are plain functions around memoised steps. `createSelector` caches by state object, and would keep a
// sale price after the sale has ended. `usePriceClock` makes subscribers read them again at that moment.

const rulesOf = lruMemoize(
  (sale: PriceRules['sale'], productIds: number[], offer: LaunchOffer | null): PriceRules => ({
    sale,
    launch: offer && { productIds, offer },
  }),
);

export function selectPriceRules({ SaleHome, wtw, global }: RootState): PriceRules {
  const offer = wtw.launchingSoonOfferDetails;
  return rulesOf(
    saleWindow(SaleHome, global.isXUser).isSaleLive ? SaleHome : null,
    wtw.launchingSoonSkus1,
    offer && offer.end_time > Date.now() ? offer : null,
  );
}

/** The quick-delivery fee for this shopper, chosen or not. */
export const selectQuickComFee = ({ home, global }: RootState) =>
  global.isXUser ? home.qcShippingFee.x : home.qcShippingFee.non_x;

const cachedBag = lruMemoize(priceBag);
const cachedCoupon = lruMemoize(couponSaving);
const cachedMeans = lruMemoize((means: Means) => means, shallowEqual);
const cachedTotals = lruMemoize(payBag);

/** Every amount of the bag. Returns the same object until one of its inputs changes. */
export function selectCartTotals(state: RootState): CartTotals {
  const { cart, coupon } = state;
  const club = cart.xEligibility;
  const bag = cachedBag(cart.cartProductList, selectPriceRules(state), club, cart.freeGiftVariant);
  return cachedTotals(
    bag,
    cachedCoupon(coupon.appliedCoupon, coupon.couponItemList, bag, cart.quantity),
    cachedMeans({
      walletBalance: cart.walletBalance,
      coinsBalance: club.is_eligible && club.is_active ? Math.max(club.coins_balance ?? 0, 0) : 0,
      areCoinsApplied: cart.areCoinsApplied,
      areCoinsEnabled: state.SaleHome.areCoinsEnabled,
      shippingFee: cart.isQuickComSelected ? selectQuickComFee(state) : 0,
    }),
  );
}
