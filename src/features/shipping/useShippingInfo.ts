import { useCallback, useEffect, useMemo, useState } from 'react';
import { useAppSelector, useAppStore } from '#/core/store';
import type { CartLine } from '#/features/cart/types';
import type { ShippingItem, ShippingRequest } from '#/features/checkout/types';
import { logFailure } from '#/net';
import { quickComApi } from './quickComApi';
import { type Shipments, separateByDeliveryType } from './shipments';

export const itemsOf = (lines: CartLine[]) =>
  lines.map((line): ShippingItem => ({ variant_id: line.product_variant_id, quantity: line.quantity }));

/** What the split into shipments rests on. */
const shippedFields = ['product_variant_id', 'quantity', 'isQuickComProduct', 'isOutOfStock'] as const;
const areShippedAlike = (lines: CartLine[], others: CartLine[]) =>
  lines.length === others.length &&
  lines.every((line, index) => shippedFields.every((field) => line[field] === others[index][field]));

/**
 * The shipments of the bag. They are fetched again when the bag or the place changes, and never shown for an older one.
 * A bag that was only renewed is the same bag.
 */
export function useShippingInfo() {
  const { getState } = useAppStore();
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  const lines = useAppSelector((state) => state.cart.cartProductList, areShippedAlike);
  const pincode = useAppSelector((state) => state.global.pinCode);
  const lat = useAppSelector((state) => state.global.location?.lat);
  const lon = useAppSelector((state) => state.global.location?.lon);

  const request = useMemo((): ShippingRequest | undefined => {
    if (!pincode || lat === undefined || !lines.length) return undefined;
    const omni_items = itemsOf(lines.filter((line) => !line.isQuickComProduct));
    const quick_com_items = itemsOf(lines.filter((line) => line.isQuickComProduct));
    return { omni_items, quick_com_items, pincode, lat, lon };
  }, [lines, pincode, lat, lon]);

  const [result, setResult] = useState<{ request: ShippingRequest; shipments?: Shipments }>();
  const current = result?.request === request ? result : undefined;
  const loading = !!request && !current;

  const load = useCallback(
    (asked: ShippingRequest) =>
      quickComApi
        .getShippingInfo(asked, jwtToken)
        .then(separateByDeliveryType)
        .catch((error) => void logFailure('Shipping Info', error)),
    [jwtToken],
  );

  useEffect(() => {
    if (!request || !loading) return;
    let isCurrent = true;
    load(request).then((shipments) => isCurrent && setResult({ request, shipments }));
    return () => {
      isCurrent = false;
    };
  }, [request, loading, load]);

  return {
    loading,
    shipments: current?.shipments,
    hasFailed: !!current && !current.shipments,
    retry: () => setResult(undefined),
    /** False once the bag has changed: its own shipments are on their way. */
    isForBag: () => areShippedAlike(getState().cart.cartProductList, lines),
    /** Repeats the request without taking the page away. Resolves to whether the shipments are there now. */
    async loadAgain() {
      if (!request) return false;
      const shipments = await load(request);
      // If the bag has changed meanwhile, its own shipments stay.
      if (shipments) setResult((last) => (last && last.request !== request ? last : { request, shipments }));
      return !!shipments;
    },
  };
}
