import { useEachMinute } from '#/core/hooks/useEachMinute';
import { useAppSelector } from '#/core/store';
import { displayWTWTimerInCart } from '#/core/utils/prices';
import type { ProductId } from './types';

/** The product cannot be bought yet: its drop has not begun, or it is only announced. */
export function useIsLaunchingSoon(productId: ProductId): boolean {
  const active = useAppSelector((state) => state.wtw.launchingSoonSkus1);
  const offer = useAppSelector((state) => state.wtw.launchingSoonOfferDetails);
  const isAnnounced = useAppSelector((state) => state.wtw.launchingSoonSkus2.includes(Number(productId)));
  const isToCome = useEachMinute(() => displayWTWTimerInCart(active, offer, productId));
  return isAnnounced || isToCome;
}
