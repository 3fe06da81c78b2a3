import { useEffect } from 'react';
import { addFirebaseScreen, screenName } from '#/core/analytics';
import { useLatest } from '#/core/hooks/useLatest';
import { useOnReturn } from '#/core/hooks/useOnReturn';
import { isOld, useAppSelector, useAppStore } from '#/core/store';
import { fetchProfileLandingItem } from '#/features/account/profileSlice';
import { fetchCartProducts } from '#/features/cart/cartSlice';
import { fetchSizeInfo } from '#/features/product/pdpSlice';
import {
  fetchOrderStatus,
  fetchTransaction,
  getAllReason,
  statusKey,
  validateOrder,
} from './orderDetailsSlice';
import type { OrderDetailsRoute } from './types';

export type OrderLine = ReturnType<typeof useOrderLine>;

/** The order line that the details screen shows. Requests its data when the screen opens. */
export function useOrderLine(route: OrderDetailsRoute) {
  const { orderId, orderNumber, lineItemId, productId, productSku, isQuickProduct } = route;
  const store = useAppStore();
  const { dispatch, getState } = store;
  const query = { order_id: orderId, order_number: orderNumber, sku: productSku, isQuickCom: isQuickProduct };
  const order = useAppSelector((state) => state.orders.ordersList.find(({ id }) => String(id) === orderId));
  const entry = useAppSelector((state) => state.orderDetails.orderStatuses[statusKey(query)]);
  const line = order?.line_items.find(({ id }) => id === lineItemId);

  const loadStatus = () => void dispatch(fetchOrderStatus(query));
  const loadTransactions = () => void dispatch(fetchTransaction({ order_id: orderId }));
  const validation = { lineItemId, item: { id: orderId, items: line ? [line] : [] } };
  const validate = () => void dispatch(validateOrder(validation));

  const load = useLatest(() => {
    const { cart, profileLanding } = getState();
    addFirebaseScreen(screenName.Order_Details);
    validate();
    loadStatus();
    dispatch(getAllReason());
    loadTransactions();
    if (productId) dispatch(fetchSizeInfo(productId));
    // The list has loaded only the products of the rows it has revealed.
    const productIds = (order?.line_items ?? []).flatMap(({ product_id: id }) =>
      id && !cart.cartProductDetails[id] ? [id] : [],
    );
    if (productIds.length) dispatch(fetchCartProducts({ productIds }));
    // The cancel window comes with the profile page, which a link to the orders skips.
    if (!profileLanding.profileList.landing_options.length) dispatch(fetchProfileLandingItem());
  });
  useEffect(() => load.current(), [load]);
  useOnReturn(() => {
    if (!isOld(store, fetchOrderStatus(query))) return;
    loadStatus();
    dispatch(validateOrder({ ...validation, isRepeat: true }));
  });

  const isStatusLoading = entry?.loading ?? true;
  return {
    route,
    query,
    order,
    line,
    status: entry?.status,
    isStatusLoading,
    loadStatus,
    loadTransactions,
    validate,
  };
}
