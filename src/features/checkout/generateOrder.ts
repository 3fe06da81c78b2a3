/*
 * Turns the bag in the store into the payload for placing an order. `generateOrder` reads the
 * totals once and takes prices, discounts and lines from them, so the amounts agree with each
 * other. The smaller builders make the order lines, the payment rows and the order's fixed fields,
 * and work from their arguments without the store.
 */
import type { RootState } from '#/core/store';
import { roundOff } from '#/core/utils/prices';
import { isIos } from '#/core/vocabulary';
import type { AddressId } from '#/features/address/types';
import { type PricedLine, selectCartTotals, selectPriceRules } from '#/features/cart/prices';
import type { DeliveryItems } from './initiation';
import type { InitiateRequest } from './newOrderSlice';
import type { InventoryLine, OrderLineItem, OrderPayload, OrderTransaction } from './types';

type OrderedLine = Pick<PricedLine, 'price'> & {
  line: Pick<
    PricedLine['line'],
    'product_id' | 'product_variant_id' | 'quantity' | 'size' | 'title' | 'variants'
  >;
};

export function generateShopifyOrder(pricedLines: OrderedLine[]) {
  const orders = pricedLines.map(
    ({ line, price }): OrderLineItem => ({
      product_id: line.product_id,
      variant_id: line.product_variant_id,
      title: line.title,
      price,
      grams: null,
      quantity: line.quantity,
      tax_lines: null,
    }),
  );
  // Stock is looked up by the line's size among its variants, and is undefined when the line has
  // no variants or none of that size.
  const inventoryData = pricedLines.map(
    ({ line }): InventoryLine => ({
      variant_id: line.product_variant_id,
      quantity: line.quantity,
      inventory_data: line.variants?.find(({ size }) => size === line.size)?.inventory_quantity,
    }),
  );
  return { orders, inventoryData };
}

/**
 * A null gateway marks money still to be paid, hence 'pending'; wallet and coins count as paid.
 */
const transaction = (gateway: OrderTransaction['gateway'], amount: number): OrderTransaction => ({
  kind: 'sale',
  status: gateway ? 'success' : 'pending',
  amount: String(amount),
  currency: 'INR',
  gateway,
});

/** An order that costs nothing still carries one row. */
export function generateTransactions(gatewayAmount: number, wallet: number, coins: number) {
  const rows = [transaction(null, gatewayAmount), transaction('wallet', wallet), transaction('coins', coins)];
  // Amounts are strings by now, so they are turned back into numbers to drop the empty rows. With
  // 500 to pay, no wallet money and 50 coins, a pending row of "500" and a coins row of "50"
  // remain.
  const used = rows.filter(({ amount }) => Number(amount) > 0);
  return used.length ? used : [transaction('coins', 0)];
}

type OrderDetails = OrderPayload['order'];

/** The `order` of an order without a coupon. `tags` follow the platform's own tag. */
export const generateOrderDetails = ({
  tags,
  line_items,
  addressId,
  transactions,
}: Pick<OrderDetails, 'tags' | 'line_items' | 'transactions'> & { addressId?: AddressId }): OrderDetails => ({
  tags: [isIos ? 'Quelto_IOS' : 'Quelto_Android', ...tags],
  line_items,
  billing_address: Number(addressId),
  shipping_address: Number(addressId),
  financial_status: 'pending',
  fulfillment_status: null,
  shipping_lines: null,
  transactions,
  total_tax: 0,
  currency: 'INR',
  discount_codes: null,
});

/** The bag as an order, with the same amounts that the bag shows. */
export function generateOrder(
  state: RootState,
  { address, pincode, isBalanceConfirmed }: InitiateRequest,
  simpl_payload?: string,
) {
  const { cart, newOrder, global, SaleHome } = state;
  const totals = selectCartTotals(state);
  const { grandTotal, walletDiscount, appliedXCoins, appliedCouponDetails: coupon } = totals;
  const { orders, inventoryData } = generateShopifyOrder(totals.pricedLines);
  const isMember = cart.xEligibility.is_eligible && cart.xEligibility.is_active;
  // Needs both a sale amount in the bag and a sale rule in force; otherwise `sale_collection`
  // stays undefined.
  const hasSaleLines = totals.totalSalePurchaseValue > 0 && !!selectPriceRules(state).sale;

  // Without quick delivery the whole bag goes out as `omni_items`. With it, both lists come from
  // `newOrder` as they were stored there.
  const delivery: DeliveryItems = {
    omni_items: cart.isQuickComSelected ? newOrder.omniItems : inventoryData,
    quick_com_items: cart.isQuickComSelected ? newOrder.quickComItems : [],
    user_lat: global.location?.lat,
    user_lon: global.location?.lon,
    user_pincode: pincode,
  };
  // `grandTotal` is what is left for the gateway, so wallet and coins are added back for the full
  // `amount`: 500 to pay, 100 from the wallet and 50 coins give 650. `discount_codes` must follow
  // the spread, which would otherwise put its null over the coupon.
  const order_json: OrderPayload = {
    os: isIos ? 'ios' : 'android',
    amount: roundOff(grandTotal + walletDiscount + appliedXCoins),
    currency: 'INR',
    gift_card_applied: false,
    pg_payload: { simpl_payload },
    payment_gateway_amount: grandTotal,
    shipping_fee: totals.shippingFee,
    ...delivery,
    wallet_balance_used: walletDiscount,
    coins_used: appliedXCoins,
    balance_confirmed: isBalanceConfirmed || undefined,
    order: {
      ...generateOrderDetails({
        tags: isMember ? ['QueltoX'] : [],
        line_items: orders,
        addressId: address.id,
        transactions: generateTransactions(grandTotal, walletDiscount, appliedXCoins),
      }),
      discount_codes: coupon.code
        ? [{ code: coupon.code, amount: String(totals.couponTotal), type: 'fixed_amount' }]
        : null,
    },
    sale_collection: hasSaleLines && SaleHome.saleCollection ? String(SaleHome.saleCollection) : undefined,
  };
  // `delivery` is returned beside the payload that already contains it, so a caller can use the
  // same items and location without taking the order apart.
  return { order_json, delivery, lineItems: inventoryData, discountValue: totals.discountValue };
}
