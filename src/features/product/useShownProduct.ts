import { Image } from 'expo-image';
import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { useAppSelector, useAppStore } from '#/core/store';
import { resetErrorState } from '#/features/delivery/clickPostSlice';
import { fetchProductDetails } from './pdpSlice';
import type { ProductId, ProductRoute } from './types';

const own = <Value>(record: Record<string, Value>, key: string) =>
  Object.hasOwn(record, key) ? record[key] : undefined;

/** The product that the page is about: the one of its route, until the shopper looks at another colour. */
export function useShownProduct({ productId, productName = '' }: Partial<ProductRoute>) {
  const store = useAppStore();
  const route = `${productId ?? ''} ${productName}`;
  const [colour, setColour] = useState<{ route: string; id: ProductId }>();
  const named = useAppSelector((state) => own(state.pdp.mapProductNameToId, productName));
  const currProductId = (colour?.route === route ? colour.id : productId) || named || 0;

  const entry = useAppSelector((state) => state.pdp.productDetailsList[currProductId]);
  const isLoading = useAppSelector((state) => !!state.pdp.loading[currProductId]);
  const failedName = useAppSelector((state) => own(state.pdp.failedNames, productName));

  /** Asks for the whole record unless it is there or on its way. */
  const fetchDetails = (id: ProductId, name: string) => {
    const { productDetailsList, loading } = store.getState().pdp;
    const known = productDetailsList[id];
    if (id && !loading[id] && (known?.status !== 'success' || known.isPartial)) {
      store.dispatch(fetchProductDetails({ productId: id, refetch: true }));
    } else if (!id && name) {
      store.dispatch(fetchProductDetails({ productName: name, refetch: true }));
    }
  };
  // Before anything is drawn, so that an earlier failure does not flash up.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each product that is opened
  useLayoutEffect(() => {
    fetchDetails(currProductId, productName);
    store.dispatch(resetErrorState());
  }, [currProductId, route]);

  // The many pictures of a product are of no use to the screens below it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: when another product is opened, or none
  useEffect(() => () => void Image.clearMemoryCache(), [route]);

  const showColour = useCallback((id: ProductId) => setColour({ route, id }), [route]);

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
    failure: details ? undefined : failure || (currProductId || productName ? undefined : 'gone'),
    retry: () => fetchDetails(currProductId, productName),
    showColour,
  } as const;
}
