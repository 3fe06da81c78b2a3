import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store';
import { failPage, initialPaging, receivePage, requestPage } from '#/core/store/paging';
import type { LoadStatus } from './orderDetailsSlice';
import type { OrderLineRow, OrderSummary, StoreBill, StoreOrdersPage } from './orderTypes';

const cutOff = Date.UTC(2024, 0, 1);

export const filterOrdersByDate = (orders: OrderSummary[]) =>
  orders.filter((order) => Date.parse(order.created_at) >= cutOff);

export const createFlattenedOrders = (orders: OrderSummary[]): OrderLineRow[] =>
  orders.flatMap(({ id, order_number, created_at, tags, line_items }) =>
    line_items.map((line, index) => ({ index, id, order_number, created_at, tags, line_items: line })),
  );

/** `isRepeat`: the known list stays until the response. */
export type OrdersQuery = { jwtToken: string; isRepeat?: boolean };

const initialState = {
  ordersList: [] as OrderSummary[],
  ordersStatus: 'loading' as LoadStatus,
  /** Request counter, used to ignore stale responses. */
  ordersQuery: 0,
  storeBills: [] as StoreBill[],
  storeOrdersPaging: initialPaging,
};

export const ordersSlice = createSlice({
  name: 'orders',
  initialState,
  reducers: {
    fetchOrdersListItem(state, { payload }: PayloadAction<OrdersQuery>) {
      state.ordersQuery += 1;
      if (payload.isRepeat) return;
      state.ordersList = [];
      state.ordersStatus = 'loading';
    },
    fetchOrdersListItemSuccess(state, { payload }: PayloadAction<{ orders: OrderSummary[] }>) {
      state.ordersList = filterOrdersByDate(payload.orders);
      state.ordersStatus = 'loaded';
    },
    fetchOrdersListItemFailure(state) {
      if (state.ordersStatus === 'loading') state.ordersStatus = 'failed';
    },

    /** Requests the next page, or the one that failed. */
    fetchStoreOrdersListItem(state, _action: PayloadAction<{ jwtToken: string }>) {
      requestPage(state.storeOrdersPaging);
    },
    fetchStoreOrdersListItemSuccess(state, { payload }: PayloadAction<StoreOrdersPage>) {
      const page = { items: payload.orders, hasNext: payload.pagination.has_next };
      state.storeBills = receivePage(state.storeOrdersPaging, state.storeBills, page, (bill) => bill.bill_no);
    },
    fetchStoreOrdersListItemFailure(state) {
      failPage(state.storeOrdersPaging);
    },
  },
});

export const {
  fetchOrdersListItem,
  fetchOrdersListItemSuccess,
  fetchOrdersListItemFailure,
  fetchStoreOrdersListItem,
  fetchStoreOrdersListItemSuccess,
  fetchStoreOrdersListItemFailure,
} = ordersSlice.actions;

export const selectFlattenedOrders = createSelector(
  (state: RootState) => state.orders.ordersList,
  createFlattenedOrders,
);
