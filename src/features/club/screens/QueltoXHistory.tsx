/*
 * Shows two tabs of coin entries in one list: the whole history with its filter chips, and the
 * orders whose coins can be redeemed. `useCoinsHistory` supplies the entries and the paging state
 * for the tab in view, and the paging status decides both the footer and whether reaching the end
 * loads more. Redeeming an entry requests its order and then stores the order number in
 * `redeemedOrder`, which opens the sheet. A retry in the sheet requests that same order again.
 */
import { useCallback, useEffect, useState } from 'react';
import { ActivityIndicator, FlatList, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { getRouteParams } from '#/core/navigation';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { allPointsChips } from '#/core/utils/coins';
import { stringConstants } from '#/core/vocabulary';
import { AnimatedBottomSheet, Chips, LoadFailed, NavHeader } from '#/ui';
import { CoinRow, QueltoXItemShimmer } from '../components/CoinRow';
import { BalanceBanner, ExpiringSoon, NoCoins } from '../components/CoinsSummary';
import { QueltoXHistoryStyles } from '../components/QueltoXHistoryStyles';
import { QueltoXRedeem } from '../components/QueltoXRedeem';
import { fetchRedeemRequest } from '../queltoXHistorySlice';
import { useCoinsHistory } from '../useCoinsHistory';

/** The coin history, and the coins of delivered orders that wait to be collected. */
export function QueltoXHistory() {
  const palette = usePalette();
  const styles = QueltoXHistoryStyles(palette);
  const { dispatch, getState } = useAppStore();
  const { params } = getRouteParams<'XCoins'>();
  // Missing params give true, so the page opens on all points unless `isOnTheWay` is set.
  const [isAllPoints, setAllPoints] = useState(!params?.isOnTheWay);
  // A link can ask for the other tab while this page is open.
  useEffect(() => setAllPoints(!params?.isOnTheWay), [params]);
  // Empty while the sheet is closed, otherwise the order it shows. It is also the key of
  // `QueltoXRedeem`, so another order starts with fresh local state.
  const [redeemedOrder, setRedeemedOrder] = useState('');
  const arg = useAppSelector((state) => state.queltoXHistory.allPointsArg);
  const { entries, paging, filterBy, fetchNextPage, retry } = useCoinsHistory(isAllPoints);
  // The first response can add a row above the chips, which would push them down.
  const isUnknown =
    useAppSelector((state) => !state.queltoXHistory.allPointsExpiringSoon) &&
    (paging.status === 'loading' || paging.status === 'failed');

  // Reads the token from the store when called, so a later retry uses the one that is current
  // then.
  const fetchOrder = useCallback(
    (order_number: string) =>
      dispatch(fetchRedeemRequest({ params: { order_number }, jwtToken: getState().login.loginAccessToken })),
    [dispatch, getState],
  );
  const handleRedeem = useCallback(
    (orderNumber: string) => {
      // Dispatched before the sheet opens: the reducer runs at once and drops the former order's
      // items, so the sheet does not start with them.
      fetchOrder(orderNumber);
      addFirebaseEvent(eventName.coin_history_page_redeem_coins);
      setRedeemedOrder(orderNumber);
    },
    [fetchOrder],
  );
  // A confirmation that ends late must not close the sheet of another order.
  const closeSheet = () => setRedeemedOrder((current) => (current === redeemedOrder ? '' : current));

  // Chooses the footer from the status and the number of entries. With 'loading', 0 entries give
  // the shimmer and 20 give the small spinner; with 'failed', 0 entries say that the coins could
  // not be loaded and 20 that no more could. In another status, 0 entries give `NoCoins` and 20
  // give nothing.
  function renderListEnd() {
    if (paging.status === 'failed') {
      const message = entries.length ? 'We could not load more.' : 'We could not load your coins.';
      return <LoadFailed message={message} onRetry={retry} />;
    }
    if (paging.status !== 'loading') return entries.length ? null : <NoCoins isAllPoints={isAllPoints} />;
    if (!entries.length) return <QueltoXItemShimmer />;
    return (
      <ActivityIndicator
        accessibilityLabel="Loading more"
        color={palette.primaryText}
        style={styles.loader}
      />
    );
  }

  return (
    <View style={styles.container}>
      <NavHeader
        isXHistory
        isAllPoints={isAllPoints}
        headerRight={false}
        callback={(label) => setAllPoints(label === stringConstants.allPoints)}
      />
      {isAllPoints && (
        <>
          <BalanceBanner />
          <ExpiringSoon />
          {!isUnknown && (
            <Chips
              chipsData={allPointsChips}
              selectedChip={allPointsChips.find((chip) => chip.arg === arg)?.name}
              handleChipStateChange={(chip) => filterBy(chip.arg)}
            />
          )}
        </>
      )}
      <FlatList
        // Remounted with its first rows, because `onEndReached` may never fire for rows added to an empty list.
        key={`${isAllPoints} ${paging.query} ${entries.length > 0}`}
        data={entries}
        renderItem={({ item, index }) => (
          <CoinRow
            entry={item}
            isLast={index === entries.length - 1}
            onRedeem={isAllPoints ? undefined : handleRedeem}
          />
        )}
        // After a failure only the button retries: the footer's new height fires `onEndReached` again.
        onEndReached={paging.status === 'idle' && entries.length ? fetchNextPage : undefined}
        onEndReachedThreshold={0.5}
        ListFooterComponent={renderListEnd()}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
      />
      <AnimatedBottomSheet isOpen={!!redeemedOrder} backdropOnPress={closeSheet} height={vs(450)}>
        <QueltoXRedeem
          key={redeemedOrder}
          order_number={redeemedOrder}
          onRetry={() => fetchOrder(redeemedOrder)}
          onClose={closeSheet}
        />
      </AnimatedBottomSheet>
    </View>
  );
}
