/*
 * Loads the wishlist in two steps: the whole list of lines on focus, then the product records of
 * the pages shown so far. The ids are derived from the store, so a removal or a new fetch changes
 * them, and each change of the ids requests their records. The status flags combine both steps
 * into one loading state, one failure state and one fitting retry.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { shallowEqual } from 'react-redux';
import { dispatchAndWait, useAppDispatch, useAppSelector } from '#/core/store';
import { fetchCartProducts } from '#/features/cart/cartSlice';
import { useShieldedRemoval } from '#/ui/hooks/TapShield';
import { fetchWishListItem } from './wishListSlice';

const pageSize = 6;

/** The wishlist's product ids, a page more at each `showMore`, with the records of those that are shown. */
export function useWishList() {
  const dispatch = useAppDispatch();
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  const [page, setPage] = useState(1);
  const [listStatus, setListStatus] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [haveRecordsFailed, setRecordsFailed] = useState(false);
  const total = useAppSelector((state) => state.wishList.wishListProductList.length);
  // Not `productIds`: the next entry fills the gap there.
  useShieldedRemoval(total);
  // Page 2 of 13 lines gives the first 12 ids, page 3 all 13. `shallowEqual` keeps the same array
  // while the ids are equal; without it, store updates would yield new arrays and `loadRecords`
  // would run again and again.
  const productIds = useAppSelector(
    (state) =>
      state.wishList.wishListProductList.slice(0, page * pageSize).map((line) => Number(line.product_id)),
    shallowEqual,
  );
  // A record that is `null` counts as present: that product is gone, and asking again would not
  // help.
  const lacksRecords = useAppSelector(({ cart }) =>
    productIds.some((id) => cart.cartProductDetails[id] === undefined),
  );

  const loadList = useCallback(() => {
    // Without a login the status stays at 'loading', but `isListMissing` is then false, so the
    // screen shows an empty list and no endless shimmer.
    if (!jwtToken) return;
    setListStatus('loading');
    dispatchAndWait(dispatch, fetchWishListItem({ jwtToken })).then(({ status }) =>
      setListStatus(status === 'failure' ? 'failed' : 'loaded'),
    );
  }, [dispatch, jwtToken]);

  const loadRecords = useCallback(() => {
    if (!productIds.length) return;
    setRecordsFailed(false);
    dispatchAndWait(dispatch, fetchCartProducts({ productIds })).then(({ status }) => {
      if (status === 'failure') setRecordsFailed(true);
    });
  }, [dispatch, productIds]);

  // On every focus, because the bag and the product page add entries while this screen is covered.
  useFocusEffect(loadList);
  // Runs again whenever the ids change, be it by another page, a removal or a fetched list.
  useEffect(loadRecords, [loadRecords]);

  // Once there are lines, a later fetch neither hides them behind the shimmer nor replaces them
  // with an error.
  const isListMissing = !!jwtToken && !total;
  // Any listed line means that the list itself arrived, so the retry then concerns the records.
  return {
    productIds,
    isLoading: isListMissing && listStatus === 'loading',
    hasFailed: (isListMissing && listStatus === 'failed') || (lacksRecords && haveRecordsFailed),
    retry: total ? loadRecords : loadList,
    // With 13 of 13 shown the page stays as it is, however often the end is reached.
    showMore: () => productIds.length < total && setPage(page + 1),
  };
}
