/*
 * Shows the shopper's orders under two tabs, one for online orders and one for store orders. The
 * screen requests the order list when it mounts and when it is returned to, while each tab's
 * component gets only the token and does its own rendering. A bill picked in the store tab is held
 * here as openBill and handed to the modal, and closing the modal clears it.
 */
import { useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { addFirebaseScreen, screenName } from '#/core/analytics';
import { useOnReturn } from '#/core/hooks/useOnReturn';
import { getRouteParams } from '#/core/navigation';
import { useNotifications } from '#/core/notifications/useNotifications';
import { renew, useAppSelector, useAppStore, usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { NavHeader, SegmentedControl } from '#/ui';
import { OnlineOrders } from '../components/list/OnlineOrders';
import { StoreOrders } from '../components/list/StoreOrders';
import { StoreOrdersModal } from '../components/list/StoreOrdersModal';
import { OrderStyles } from '../components/OrderStyles';
import { fetchOrdersListItem } from '../ordersSlice';
import type { StoreBill } from '../orderTypes';

const segments = ['Online', 'In store'];
const inStore = 1;

export function Orders() {
  const store = useAppStore();
  const { dispatch } = store;
  const palette = usePalette();
  const styles = OrderStyles(palette);
  const { params } = getRouteParams<'Orders'>();
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  const { checkNotifications } = useNotifications('orders');
  // The parameter counts only on the first render: 1 opens the store tab, while a missing or
  // different value opens tab 0. After that the tab changes only through the control.
  const [segment, setSegment] = useState(params?.initialOrderType === inStore ? inStore : 0);
  const [openBill, setOpenBill] = useState<StoreBill>();

  // Before the first paint, so that the list of an earlier visit does not flash.
  useLayoutEffect(() => {
    // Without a token no list is requested. The effect runs again when the token changes, so a
    // sign-in that finishes late still loads the orders.
    if (jwtToken) dispatch(fetchOrdersListItem({ jwtToken }));
    addFirebaseScreen(screenName.Order_List);
    checkNotifications();
  }, [dispatch, jwtToken, checkNotifications]);
  useOnReturn(() => {
    if (jwtToken) renew(store, [fetchOrdersListItem({ jwtToken, isRepeat: true })]);
  });

  return (
    <View style={styles.screen}>
      <NavHeader headerTitle={stringConstants.orders} headerRight={false} />
      <SegmentedControl
        options={segments}
        selectedIndex={segment}
        onSelectionChange={setSegment}
        theme={palette}
      />
      {segment === inStore ? (
        <StoreOrders jwtToken={jwtToken} onShowItems={setOpenBill} />
      ) : (
        <OnlineOrders jwtToken={jwtToken} />
      )}
      <StoreOrdersModal order={openBill} onClose={() => setOpenBill(undefined)} />
    </View>
  );
}
