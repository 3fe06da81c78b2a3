import { useCallback } from 'react';
import { getRemoteConfigData } from '#/core/remoteConfig';
import { type RootState, useAppSelector, useAppStore } from '#/core/store';
import { globalPageLimit } from '#/core/vocabulary';
import type { ProductSummary } from '#/features/listing/types';
import { fetchLaunchingSoonSimilar } from '#/features/wtw/wtwSlice';
import { fetchSimilarProductDetails } from '../pdpSlice';
import type { ProductId } from '../types';

const launchingPageLimit = 50;
const none: ProductSummary[] = [];

const getSimilarProducts = () => getRemoteConfigData('similarProducts');

/** Selects the similar products. All unreleased products share one list. */
function readSimilar({ pdp, wtw }: RootState, productId: ProductId, isLaunching: boolean) {
  if (isLaunching) {
    return {
      products: wtw.launchingSoonSimilarList,
      total: wtw.launchingSoonSimilarTotalCount,
      page: wtw.launchingSoonPageCount,
      isLoading: wtw.isLaunchingSoonSimilarLoading,
      hasFailed: wtw.hasLaunchingSoonSimilarFailed,
    };
  }
  const status = pdp.similarProductsStatus[productId];
  return {
    products: pdp.similarProductsData[productId] ?? none,
    total: pdp.similarProductsTotal[productId] ?? 0,
    page: pdp.similarProductsPage[productId] ?? 1,
    isLoading: status === 'loading',
    hasFailed: status === 'error',
  };
}

export function useSimilarProducts(productId: ProductId, isLaunching: boolean) {
  const { dispatch, getState } = useAppStore();
  const read = (state: RootState) => readSimilar(state, productId, isLaunching);
  const products = useAppSelector((state) => read(state).products);
  const total = useAppSelector((state) => read(state).total);
  const hasFailed = useAppSelector((state) => read(state).hasFailed);
  /** Loaded, with no results. */
  const isEmpty = useAppSelector((state) => {
    const { page, total, isLoading } = read(state);
    return page > 1 && !total && !isLoading;
  });

  const fetchSimilarProducts = useCallback(() => {
    const { products, total, page, isLoading } = readSimilar(getState(), productId, isLaunching);
    if (isLoading || (page > 1 && products.length >= total)) return;
    dispatch(
      isLaunching
        ? fetchLaunchingSoonSimilar({ page, limit: launchingPageLimit })
        : fetchSimilarProductDetails({
            a_b_test_param: getSimilarProducts() === 'false' ? 0 : 1,
            productId,
            page,
            limit: globalPageLimit,
          }),
    );
  }, [dispatch, getState, productId, isLaunching]);

  return { products, total, hasFailed, isEmpty, fetchSimilarProducts };
}
