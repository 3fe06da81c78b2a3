import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { dispatchAndWait, useAppSelector, useAppStore } from '#/core/store';
import { ownValue } from '#/core/utils/ownValue';
import { resetErrorState } from '#/features/delivery/clickPostSlice';
import { showAlert } from '#/platform/showAlert';
import { fetchProductDetails } from './pdpSlice';
import type { ProductId, ProductRoute } from './types';

/** The displayed product: the route's, until the shopper picks another colour. */
export function useShownProduct({ productId, productName = '' }: Partial<ProductRoute>) {
  const store = useAppStore();
  const route = `${productId ?? ''} ${productName}`;
  const [colour, setColour] = useState<{ route: string; id: ProductId }>();
  const latest = useLatest(colour);
  const navigation = useNavigation();
  const named = useAppSelector((state) => ownValue(state.pdp.mapProductNameToId, productName));
  // A link can put any string in the place of the id.
  const currProductId = Number(colour?.route === route ? colour.id : productId) || named || 0;

  const entry = useAppSelector((state) => state.pdp.productDetailsList[currProductId]);
  const isLoading = useAppSelector((state) => !!state.pdp.loading[currProductId]);
  const failedName = useAppSelector((state) => ownValue(state.pdp.failedNames, productName));

  /** Fetches the full record unless it is loaded or loading. */
  const fetchDetails = (id: ProductId, name: string) => {
    const { productDetailsList, loading } = store.getState().pdp;
    const known = productDetailsList[id];
    if (id && !loading[id] && (known?.status !== 'success' || known.isPartial)) {
      store.dispatch(fetchProductDetails({ productId: id, refetch: true }));
    } else if (!id && name) {
      store.dispatch(fetchProductDetails({ productName: name, refetch: true }));
    }
  };
  // Before the first paint, so that an earlier failure does not flash up.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each product that is opened
  useLayoutEffect(() => {
    fetchDetails(currProductId, productName);
    store.dispatch(resetErrorState());
  }, [currProductId, route]);

  // Free the product's images from the memory cache on leaving.
  // biome-ignore lint/correctness/useExhaustiveDependencies: when another product is opened, or none
  useEffect(() => () => void Image.clearMemoryCache(), [route]);

  /** Reverts to the previous colour if the new one fails to load. */
  const showColour = useCallback(
    async (id: ProductId) => {
      const chosen = { route, id };
      const isKnown = () => store.getState().pdp.productDetailsList[id]?.status === 'success';
      setColour(chosen);
      if (isKnown()) return;
      await dispatchAndWait(store.dispatch, fetchProductDetails({ productId: id, refetch: true }));
      if (isKnown() || latest.current !== chosen) return;
      setColour(colour);
      if (navigation.isFocused()) showAlert('That colour could not be loaded', 'Please try again.');
    },
    [route, colour, store, latest, navigation],
  );

  const details = entry?.status === 'success' ? entry.details : undefined;
  const failure =
    entry?.status === 'error' && !isLoading
      ? entry.isGone
        ? 'gone'
        : 'failed'
      : !currProductId && failedName;
  return {
    details,
    isPartial: entry?.status === 'success' && !!entry.isPartial,
    hasRestFailed: entry?.status === 'success' && !!entry.hasFailed && !isLoading,
    failure: details ? undefined : failure || (currProductId || productName ? undefined : 'gone'),
    retry: () => fetchDetails(currProductId, productName),
    showColour,
  } as const;
}
