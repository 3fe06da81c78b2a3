/*
 * Tells whether a product is still launching soon, and re-renders the caller when the answer
 * changes, be it through the store or through the passing of time.
 */
import { useEachMinute } from '#/core/hooks/useEachMinute';
import { useAppSelector, useAppStore } from '#/core/store';
import { isLaunchingSoon } from './launchRequest';
import type { ProductId } from './types';

export function useIsLaunchingSoon(productId: ProductId): boolean {
  const { getState } = useAppStore();
  // Re-renders when the drop begins.
  useEachMinute(() => isLaunchingSoon(getState(), productId));
  return useAppSelector((state) => isLaunchingSoon(state, productId));
}
