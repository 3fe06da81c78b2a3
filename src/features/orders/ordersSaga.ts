import { backgroundTask, on, type Worker } from '#/core/store';
import { onPage } from '#/core/store/paging';
import { getOrders, getStoreOrders } from './ordersApi';
import * as orders from './ordersSlice';

const fetchOrdersSaga: Worker<orders.OrdersQuery> = async ({ jwtToken }) =>
  orders.fetchOrdersListItemSuccess({ orders: await getOrders(jwtToken) });

const fetchStoreOrdersSaga: Worker<{ jwtToken: string; page: number }> = async ({ jwtToken, page }) =>
  orders.fetchStoreOrdersListItemSuccess(await getStoreOrders(page, jwtToken));

export const ordersSaga = backgroundTask(
  on(orders.fetchOrdersListItem, fetchOrdersSaga, orders.fetchOrdersListItemFailure, {
    query: (state) => state.orders.ordersQuery,
  }),
  onPage(
    orders.fetchStoreOrdersListItem,
    fetchStoreOrdersSaga,
    orders.fetchStoreOrdersListItemFailure,
    (state) => state.orders.storeOrdersPaging,
  ),
);
