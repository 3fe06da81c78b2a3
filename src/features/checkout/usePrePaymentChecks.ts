import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { type TaskTools, useAppStore } from '#/core/store';
import { acceptCartLines, setOOSForStaleInventory, setShowOOSErrorToast } from '#/features/cart/cartSlice';
import { refreshPurchase } from '#/features/cart/refreshPurchase';
import { reachOf } from '#/features/cart/stock';
import { logFailure } from '#/net';
import { fetchOutOfStock } from './checkoutApi';
import { returnToBag } from './checkoutNavigation';
import type { Initiation } from './initiation';
import type { InventoryLine } from './types';

const isLowInStock = ({ inventory_data }: InventoryLine) =>
  inventory_data !== undefined && (inventory_data ?? 0) < 3;

/** Marks the lines in the bag, raises its notice, and brings the stock that the bag shows up to date. */
export function reportSoldOut(store: TaskTools, outOfStockItems: number[]) {
  store.dispatch(setOOSForStaleInventory({ outOfStockItems }));
  store.dispatch(setShowOOSErrorToast(true));
  refreshPurchase(store);
}

/** Asks again about refused lines: the stock that comes with the bag cannot tell when checkout takes them. */
export async function recheckSoldOut({ dispatch, getState }: TaskTools) {
  const { cart, login } = getState();
  const refused = Object.entries(cart.refusedUnits).map(([id, quantity = 0]) => ({
    variant_id: Number(id),
    quantity,
  }));
  if (!refused.length) return;
  try {
    const soldOut = await fetchOutOfStock(refused, login.loginAccessToken);
    const variantIds = refused.map((item) => item.variant_id).filter((id) => !soldOut.includes(id));
    dispatch(acceptCartLines({ variantIds, ...reachOf(getState()) }));
  } catch (error) {
    logFailure('Check Inventory', error);
  }
}

/**
 * The gate of every pay action. `checkInventory` asks about the lines that were low in stock, and runs the action
 * unless one has sold out. Until that action has ended, further ones are ignored.
 */
export function usePrePaymentChecks(initiation: Initiation) {
  const { lineItems } = initiation;
  const store = useAppStore();
  const navigation = useNavigation();
  const [showLoader, setShowLoader] = useState(false);

  /** False while the page is covered, and once it shows another order. */
  const isPayable = () => navigation.isFocused() && store.getState().newOrder.initiation === initiation;

  async function findSoldOut() {
    const items = lineItems
      .filter(isLowInStock)
      .map(({ variant_id, quantity }) => ({ variant_id, quantity }));
    if (!items.length) return [];
    addFirebaseEvent(eventName.checkout_low_inventory_check);
    setShowLoader(true);
    try {
      return await fetchOutOfStock(items, store.getState().login.loginAccessToken);
    } catch (error) {
      // The payment goes on: the services check the stock again when they make the order.
      logFailure('Check Inventory', error);
      return [];
    } finally {
      setShowLoader(false);
    }
  }

  const [checkInventory] = useSingleFlight(async (onOk: () => unknown) => {
    const soldOut = await findSoldOut();
    if (!isPayable()) return;
    if (lineItems.length && !soldOut.length) return onOk();
    if (soldOut.length) reportSoldOut(store, soldOut);
    returnToBag();
  });

  return { checkInventory, isPayable, showLoader };
}
