import { getLocalStorage, setLocalStorage } from '#/core/storage';
import { keysOfAsyncStorage } from '#/core/vocabulary';

type OrderId = string | number;

const { lastOrderData } = keysOfAsyncStorage;
const maxDismissals = 2;

/** Only one order's count is stored, so any other order has 0. */
async function dismissalsOf(orderId: OrderId) {
  const stored = await getLocalStorage<{ key?: OrderId; value?: number }>(lastOrderData, lastOrderData);
  return (stored?.key === orderId && Number(stored.value)) || 0;
}

export const checkToShowFloatingWidget = async (orderId: OrderId) =>
  (await dismissalsOf(orderId)) < maxDismissals;

export const countDismissal = async (orderId: OrderId) =>
  setLocalStorage(lastOrderData, lastOrderData, { key: orderId, value: (await dismissalsOf(orderId)) + 1 });
