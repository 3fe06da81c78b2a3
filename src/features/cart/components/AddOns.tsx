import { useEffect } from 'react';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { getRemoteConfigData } from '#/core/remoteConfig';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { isLoadingFirstPage, isLoadingNextPage } from '#/core/store/paging';
import { SectionFailed, Text } from '#/ui';
import { fetchAddOnWidgetData } from '../cartSlice';
import { AddOnRail, AddOnShimmers, useNotInBag } from './AddOnRail';
import { cartStyles } from './cartStyles';

const fetchMoreAddOnProducts = (refetch: boolean) =>
  fetchAddOnWidgetData({ refetch, productTypes: getRemoteConfigData('CartAddOnProductTypes') });

export function AddOns({ onPressAddToCart }: { onPressAddToCart: () => void }) {
  const styles = cartStyles(usePalette());
  const dispatch = useAppDispatch();
  const products = useNotInBag(useAppSelector((state) => state.cart.cartAddOns));
  const paging = useAppSelector((state) => state.cart.addOnsPaging);
  const loadMore = () => dispatch(fetchMoreAddOnProducts(false));

  useEffect(() => {
    dispatch(fetchMoreAddOnProducts(true));
  }, [dispatch]);

  if (isLoadingFirstPage(paging)) return <AddOnShimmers />;
  const failure = paging.status === 'failed' ? <SectionFailed onRetry={loadMore} /> : null;
  if (!products.length && !failure) return null;
  return (
    <>
      <Text variant="h2" uppercase accessibilityRole="header" style={styles.heading}>
        Complete your look
      </Text>
      {products.length ? (
        <AddOnRail
          data={products}
          ListFooterComponent={isLoadingNextPage(paging) ? <AddOnShimmers isOtherLoading /> : failure}
          onEndReached={() => failure || loadMore()}
          onPressProduct={() => addFirebaseEvent(eventName.cart_complete_your_look_product_click)}
          onPressAddToCart={onPressAddToCart}
        />
      ) : (
        failure
      )}
    </>
  );
}
