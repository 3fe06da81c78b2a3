/*
 * Lists the shopper's refunds under a card with the wallet balance, and opens a sheet with the
 * amounts or the product images of one refund. A hook requests the refunds and then, once they are
 * in the store, the details of their products, from which the cards take their pictures. The load
 * function it returns also serves the retry buttons. Sheet and toast are state of the screen, and
 * the cards reach them through callbacks.
 */
import { useCallback, useEffect, useState } from 'react';
import { AppState, FlatList, View } from 'react-native';
import { addFirebaseEvent, addFirebaseScreen, screenName } from '#/core/analytics';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { stringConstants } from '#/core/vocabulary';
import { fetchCartProducts } from '#/features/cart/cartSlice';
import { AnimatedBottomSheet, ErrorScreen, errorScreenTypes, NavHeader, SectionFailed, Toast } from '#/ui';
import { RefundsListShimmer } from '../components/OrderShimmers';
import { amountSheetHeight, ImageGallery, RefundAmountDetails } from '../refunds/RefundSheets';
import { RefundsCard } from '../refunds/RefundsCard';
import { refundStyles } from '../refunds/refundStyles';
import { fetchRefundData } from '../refunds/refundsSlice';
import type { RefundRecord } from '../refunds/types';
import { WalletBalanceCard } from '../refunds/WalletBalanceCard';

/** Loads the refunds and their products' images. Returns the function that loads them again. */
function useRefundRequests(refunds: RefundRecord[] | null) {
  const dispatch = useAppDispatch();
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  // Kept the same until the token changes, because the effect below depends on it. A new function
  // in each render would request the refunds and log the screen every time.
  const load = useCallback(() => {
    if (jwtToken) dispatch(fetchRefundData({ jwtToken }));
  }, [dispatch, jwtToken]);

  useEffect(() => {
    load();
    addFirebaseScreen(screenName.Refunds);
    // The wallet is paid out on a page outside the app.
    const subscription = AppState.addEventListener('change', (state) => state === 'active' && load());
    return () => subscription.remove();
  }, [load]);

  useEffect(() => {
    // The set drops repeated products, so one that appears in two refunds is requested once. With
    // refunds still null the set is empty and nothing is requested.
    const ids = new Set(refunds?.flatMap(({ lineItems }) => lineItems.map((item) => item.shopifyProductId)));
    if (ids.size) dispatch(fetchCartProducts({ productIds: [...ids] }));
  }, [dispatch, refunds]);

  return load;
}

export function Refunds() {
  const styles = refundStyles(usePalette());
  const { isFetchRefundsDataLoading, hasFailed, RefundsData, walletData } = useAppSelector(
    (state) => state.Refunds,
  );
  const isSignedIn = useAppSelector((state) => !!state.login.loginAccessToken);
  const products = useAppSelector((state) => state.cart.cartProductDetails);
  const load = useRefundRequests(RefundsData);
  // The record stays while its sheet closes, because it sets the height.
  const [sheet, setSheet] = useState<{ refund: RefundRecord; open?: 'amount' | 'gallery' }>();
  const [toast, setToast] = useState<{ message: string; key: number }>();

  // Dropping open starts the closing, while the record remains for the sheet's content and height.
  // With no sheet opened yet, the state stays undefined.
  const closeSheet = () => setSheet((last) => last && { refund: last.refund });
  // A new key makes React mount a new Toast, so the same message shown twice in a row starts its
  // three seconds again. The first toast gets key 1 and one that replaces it gets key 2.
  const onShowToast = (message: string) => setToast((last) => ({ message, key: (last?.key ?? 0) + 1 }));

  function openSheet(refund: RefundRecord, open: 'amount' | 'gallery') {
    // The toast would cover the sheet's button.
    setToast(undefined);
    // Replaces record and kind together, so at most one of the two sheets is open.
    setSheet({ refund, open });
    if (open === 'amount') addFirebaseEvent('refunds_view_details');
  }

  function renderBody() {
    // A failure takes the whole screen only when there are no refunds to show. With earlier ones
    // in the store, the list stays and the failure appears above it.
    if (hasFailed && !RefundsData) return <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={load} />;
    // The second condition covers the first render after sign-in, before the effect has sent its
    // request; without it the empty state would show briefly. A shopper who is not signed in gets
    // past it and sees the empty list, as nothing will be requested.
    if (isFetchRefundsDataLoading || (isSignedIn && !RefundsData)) return <RefundsListShimmer />;
    return (
      <FlatList
        data={RefundsData}
        keyExtractor={(refund, index) => `${refund.shopifyRefundId}-${index}`}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
        ListHeaderComponent={
          <>
            {hasFailed && <SectionFailed onRetry={load} />}
            {walletData && (
              <WalletBalanceCard
                walletBalance={Number(walletData.cashBalance)}
                giftCardBalance={Number(walletData.giftCardBalance)}
                onShowToast={onShowToast}
              />
            )}
          </>
        }
        ListEmptyComponent={<ErrorScreen type={errorScreenTypes.refunds} />}
        renderItem={({ item: refund }) => (
          <RefundsCard
            refundData={refund}
            productImage={products[refund.lineItems[0]?.shopifyProductId]?.preview_image}
            onPriceDetailPress={() => openSheet(refund, 'amount')}
            onGalleryPress={() => openSheet(refund, 'gallery')}
            onShowToast={onShowToast}
          />
        )}
      />
    );
  }

  // Both sheets are mounted from the first opening on and differ only in isOpen. Rendering them
  // only while open would remove them at once, with no time for a closing animation.
  return (
    <View style={styles.screen}>
      <NavHeader headerTitle={stringConstants.refunds} headerRight={false} />
      {renderBody()}
      {sheet && (
        <>
          <AnimatedBottomSheet
            isOpen={sheet.open === 'amount'}
            backdropOnPress={closeSheet}
            height={amountSheetHeight(sheet.refund)}
          >
            <RefundAmountDetails refundData={sheet.refund} onClose={closeSheet} />
          </AnimatedBottomSheet>
          <AnimatedBottomSheet
            isOpen={sheet.open === 'gallery'}
            backdropOnPress={closeSheet}
            height={vs(330)}
          >
            <ImageGallery lineItems={sheet.refund.lineItems} onClose={closeSheet} />
          </AnimatedBottomSheet>
        </>
      )}
      {toast && (
        <Toast
          key={toast.key}
          message={toast.message}
          isVisible
          duration={3000}
          showDarkBackground
          onHide={() => setToast(undefined)}
        />
      )}
    </View>
  );
}
