/*
 * Lists the online orders, one row for each order line. OnlineOrders picks between placeholder,
 * error, rows and empty screen from the token and the store. OrderRows then reveals three rows at
 * a time: reaching the end sets a flag, a timer raises the count, and the raised count makes the
 * effect request products and statuses for the new rows, which the cards read from the store.
 */
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, FlatList } from 'react-native';
import { useTimeout } from '#/core/hooks/useTimeout';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { fetchCartProducts } from '#/features/cart/cartSlice';
import { ErrorScreen, errorScreenTypes } from '#/ui';
import { useInFront } from '#/ui/hooks/useInFront';
import { fetchOrderStatus } from '../../orderDetailsSlice';
import { statusQueryOf } from '../../orderLines';
import { fetchOrdersListItem, selectFlattenedOrders } from '../../ordersSlice';
import type { OrderLineRow } from '../../orderTypes';
import { OrderListShimmer } from '../OrderShimmers';
import { OrderStyles } from '../OrderStyles';
import { WeatherNoticeStrip } from '../WeatherNoticeStrip';
import { MyOrderCard } from './MyOrderCard';

const rowsPerPage = 3;
const revealDelay = 2000;

/** Reveals the rows in steps, because each one costs a status request. */
function OrderRows({ rows }: { rows: OrderLineRow[] }) {
  const dispatch = useAppDispatch();
  const palette = usePalette();
  const styles = OrderStyles(palette);
  const inFront = useInFront();
  // This count may pass the number of rows: with 7 rows it goes 3, 6, 9. The slices stop at the
  // end by themselves, and hasMore turns false.
  const [shown, setShown] = useState(rowsPerPage);
  const [isAtEnd, setAtEnd] = useState(false);
  const hasMore = shown < rows.length;

  // Remembers for which list, and for how many of its rows, requests were sent. With the same
  // list, a count going from 3 to 6 requests rows 3 to 5; a new rows array starts from 0 again.
  const requested = useRef({ rows, count: 0 });
  useEffect(() => {
    // A list that was loaded again needs all statuses again.
    const start = requested.current.rows === rows ? requested.current.count : 0;
    // Must be updated after start was read from it, or start would equal shown and nothing would
    // be requested.
    requested.current = { rows, count: shown };
    const revealed = rows.slice(start, shown);
    // The empty array makes flatMap drop lines without a product id. Products go out in one
    // request per step, statuses in one per row.
    const productIds = revealed.flatMap((row) => row.line_items.product_id ?? []);
    if (productIds.length) dispatch(fetchCartProducts({ productIds }));
    for (const row of revealed) dispatch(fetchOrderStatus(statusQueryOf(row)));
  }, [dispatch, rows, shown]);

  function revealMore() {
    // Clearing the flag makes the next step wait for a new onEndReached; otherwise the timer could
    // go on revealing rows nobody has scrolled to.
    setAtEnd(false);
    setShown((count) => count + rowsPerPage);
  }
  // The timer needs all three conditions, so nothing more is revealed while another screen is in
  // front.
  useTimeout(revealMore, revealDelay, isAtEnd && hasMore && inFront);

  // Rows of one order share its id, so the key adds the index within the order.
  return (
    <FlatList
      testID="orders"
      data={rows.slice(0, shown)}
      keyExtractor={(row) => `${row.id}-${row.index}`}
      renderItem={({ item, index }) => <MyOrderCard row={item} isFirstCard={index === 0} />}
      ListHeaderComponent={WeatherNoticeStrip}
      ListFooterComponent={
        hasMore ? (
          <ActivityIndicator
            accessibilityLabel="Loading more orders"
            color={palette.primaryText}
            style={styles.footer}
          />
        ) : null
      }
      onEndReached={() => setAtEnd(true)}
      onEndReachedThreshold={2}
      contentContainerStyle={styles.list}
    />
  );
}

export function OnlineOrders({ jwtToken }: { jwtToken: string }) {
  const dispatch = useAppDispatch();
  const rows = useAppSelector(selectFlattenedOrders);
  const status = useAppSelector((state) => state.orders.ordersStatus);

  // Loading and failure matter only with a token; without one the code goes on to whatever rows
  // are held, or to the empty screen. While a reload shows the placeholder, OrderRows is
  // unmounted, so its count starts at three again.
  if (jwtToken && status === 'loading') return <OrderListShimmer />;
  if (jwtToken && status === 'failed') {
    const retry = () => dispatch(fetchOrdersListItem({ jwtToken }));
    return <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={retry} />;
  }
  if (rows.length) return <OrderRows rows={rows} />;
  return (
    <>
      <WeatherNoticeStrip />
      <ErrorScreen type={errorScreenTypes.orders} />
    </>
  );
}
