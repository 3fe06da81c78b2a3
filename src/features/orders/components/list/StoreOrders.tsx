/*
 * Lists the bills from physical stores and loads them page by page. One effect fetches the first
 * page when none is held, another fetches the products that the bills mention, and reaching the
 * end asks for the next page. The paging status in the store steers all of it: which screen stands
 * in for an empty list, what the footer shows and whether another page may be requested.
 */
import { memo, useEffect } from 'react';
import { ActivityIndicator, FlatList, View } from 'react-native';
import { navigate } from '#/core/navigation';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { navigationRoutes, svgIconsName } from '#/core/vocabulary';
import { fetchCartProducts } from '#/features/cart/cartSlice';
import { ErrorScreen, errorScreenTypes, IconButton, SectionFailed, Text, Touchable } from '#/ui';
import { fetchStoreOrdersListItem } from '../../ordersSlice';
import type { StoreBill } from '../../orderTypes';
import { OrderPicture } from '../OrderPicture';
import { OrderListShimmer } from '../OrderShimmers';
import { OrderStyles } from '../OrderStyles';
import { WeatherNoticeStrip } from '../WeatherNoticeStrip';
import { wholeRupees } from './StoreOrdersModal';

type ShowItems = { onShowItems: (bill: StoreBill) => void };

/**
 * memo helps only while onShowItems stays the same function, so the parent should not create a new
 * one on each render.
 */
const BillCard = memo(function BillCard({ bill, onShowItems }: ShowItems & { bill: StoreBill }) {
  const styles = OrderStyles(usePalette());
  // The first product is pictured and the others are counted: four ids give one picture with '+3'
  // over it. A bill without ids has an undefined firstId and no overlay.
  const [firstId, ...otherIds] = bill.shopify_product_ids;
  const openInvoice = () => navigate(navigationRoutes.StoreOrderWebView, { billNo: bill.bill_no });
  // The card and its chevron open the invoice, while the picture inside the card opens the bill's
  // items.
  return (
    <Touchable holdsButtons onPress={openInvoice} style={styles.bill}>
      <View style={styles.cardHeader}>
        <Text variant="textLight12">{`Bill Number: ${bill.bill_no}`}</Text>
        <Text variant="textLight12">{bill.store_name}</Text>
      </View>
      <View style={styles.line}>
        <Touchable accessibilityLabel={`Items of bill ${bill.bill_no}`} onPress={() => onShowItems(bill)}>
          <OrderPicture productId={firstId} width={s(80)} height={vs(108)} />
          {otherIds.length > 0 && (
            <View style={[styles.moreItems, styles.centred]}>
              <Text variant="h2" style={styles.moreItemsText}>{`+${otherIds.length}`}</Text>
            </View>
          )}
        </Touchable>
        <View style={styles.status}>
          <Text variant="h5">{`${wholeRupees(bill.total_amount_paid)} Paid`}</Text>
          <Text variant="textLight12">{bill.transaction_date}</Text>
        </View>
        <IconButton
          accessibilityLabel={`Invoice of bill ${bill.bill_no}`}
          svgIconProps={{ name: svgIconsName.ChevronRightSvg }}
          onPress={openInvoice}
        />
      </View>
    </Touchable>
  );
});

export function StoreOrders({ jwtToken, onShowItems }: ShowItems & { jwtToken: string }) {
  // Taking getState from the store lets the effects read current values without subscribing to
  // them, so those values do not rerun the effects.
  const { dispatch, getState } = useAppStore();
  const palette = usePalette();
  const styles = OrderStyles(palette);
  const bills = useAppSelector((state) => state.orders.storeBills);
  const status = useAppSelector((state) => state.orders.storeOrdersPaging.status);
  // Just the token is passed. The retries and the end of the list share this call, so none of them
  // names a page.
  const loadPage = () => dispatch(fetchStoreOrdersListItem({ jwtToken }));

  useEffect(() => {
    // Bills already in the store are kept, so coming back to this list does not fetch the first
    // page again. Without a token nothing is requested.
    if (jwtToken && !getState().orders.storeBills.length) dispatch(fetchStoreOrdersListItem({ jwtToken }));
  }, [dispatch, getState, jwtToken]);

  useEffect(() => {
    const known = getState().cart.cartProductDetails;
    // The set removes products that occur on several bills. With bills [1, 2] and [2, 3] and
    // product 2 already known, the request asks for 1 and 3.
    const ids = new Set(bills.flatMap((bill) => bill.shopify_product_ids));
    // The test is for undefined, so an id that has any other stored value, even null, is not
    // requested again.
    const productIds = [...ids].filter((id) => known[id] === undefined);
    if (productIds.length) dispatch(fetchCartProducts({ productIds }));
  }, [dispatch, getState, bills]);

  // Covers the time before any bill is held. The placeholder comes last because it also serves the
  // idle status: the first render happens before the effect has dispatched anything, and an empty
  // screen would flash there.
  if (!bills.length) {
    if (!jwtToken || status === 'ended') return <ErrorScreen type={errorScreenTypes.storeOrders} />;
    if (status === 'failed') return <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={loadPage} />;
    return <OrderListShimmer />;
  }
  // A new page is requested at the end of the list only from 'idle'. While 'loading', that
  // prevents a second request; after 'failed', the footer's retry has to be pressed; after
  // 'ended', there is nothing more to ask for. Bills already loaded stay visible in each of these
  // cases. The bill number is the key, so it must be unique in the list.
  return (
    <FlatList
      testID="bills"
      data={bills}
      keyExtractor={(bill) => bill.bill_no}
      renderItem={({ item }) => <BillCard bill={item} onShowItems={onShowItems} />}
      ListHeaderComponent={WeatherNoticeStrip}
      ListFooterComponent={
        <>
          {status === 'loading' && <ActivityIndicator color={palette.primaryText} style={styles.footer} />}
          {status === 'failed' && <SectionFailed onRetry={loadPage} />}
        </>
      }
      onEndReached={() => status === 'idle' && loadPage()}
      onEndReachedThreshold={0.5}
      windowSize={10}
      contentContainerStyle={styles.list}
    />
  );
}
