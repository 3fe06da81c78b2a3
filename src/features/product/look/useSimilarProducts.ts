import { useCallback } from 'react';
import { getRemoteConfigData } from '#/core/remoteConfig';
import { type RootState, useAppDispatch, useAppSelector } from '#/core/store';
import { initialPaging } from '#/core/store/paging';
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
      paging: wtw.launchingSoonSimilarPaging,
    };
  }
  return {
    products: pdp.similarProductsData[productId] ?? none,
    total: pdp.similarProductsTotal[productId] ?? 0,
    paging: pdp.similarProductsPaging[productId] ?? initialPaging,
  };
}

export function useSimilarProducts(productId: ProductId, isLaunching: boolean) {
  const dispatch = useAppDispatch();
  const read = (state: RootState) => readSimilar(state, productId, isLaunching);
  const products = useAppSelector((state) => read(state).products);
  const total = useAppSelector((state) => read(state).total);
  const status = useAppSelector((state) => read(state).paging.status);

  const fetchSimilarProducts = useCallback(() => {
    dispatch(
      isLaunching
        ? fetchLaunchingSoonSimilar({ limit: launchingPageLimit })
        : fetchSimilarProductDetails({
            a_b_test_param: getSimilarProducts() === 'false' ? 0 : 1,
            productId,
            limit: globalPageLimit,
          }),
    );
  }, [dispatch, productId, isLaunching]);

  return { products, total, status, fetchSimilarProducts };
}
