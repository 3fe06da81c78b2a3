import { useEffect } from 'react';
import { shallowEqual } from 'react-redux';
import { type RootState, useAppSelector, useAppStore } from '#/core/store';
import { followClock } from '#/core/utils/clock';
import { indianOffset, minute } from '#/core/utils/timeUnits';
import { recheckCoupon } from '#/features/coupons/recheckCoupon';
import { saleOpening } from '#/features/sale/useSale';
import { fetchLaunchingSoonOffer } from '#/features/wtw/wtwSlice';
import { priceRulesChanged } from './cartSlice';

/** When a sale or a drop begins or ends, or an announced style goes live. */
function momentsOf(state: RootState) {
  const { launchingSoonOfferDetails: offer, launchingSoonSkuTypes: skus } = state.wtw;
  return [
    Date.parse(saleOpening(state) ?? ''),
    Date.parse(state.SaleHome.saleEndDate) - indianOffset + 1,
    Number(offer?.start_time),
    Number(offer?.end_time),
    ...skus.map((sku) => sku.live_at),
  ].filter((moment) => moment > 0);
}

/** The phone's clock may be ahead, or the last response older than the launch. */
const isStillAnnounced = ({ wtw }: RootState) =>
  wtw.launchingSoonSkuTypes.some(
    ({ product_id, live_at }) =>
      live_at > 0 && live_at <= Date.now() && wtw.launchingSoonSkus2.includes(product_id),
  );

/**
 * Re-prices the bag on every screen when one of these moments passes, and asks for the offer that holds from then on and
 * whether the coupon still applies. If the offer is still the old one, or a payment is running, it asks once more a minute
 * later; the coupon is always checked twice, since the phone's clock may be ahead. Mounted once, in `Root`.
 */
export function usePriceClock() {
  const store = useAppStore();
  const moments = useAppSelector(momentsOf, shallowEqual);

  useEffect(() => {
    const { dispatch, getState } = store;
    let next = Number.POSITIVE_INFINITY;
    let again = Number.POSITIVE_INFINITY;
    return followClock(() => {
      const now = Date.now();
      const hasPassed = now >= next;
      if (hasPassed) dispatch(priceRulesChanged());
      if (hasPassed || now >= again) {
        const { isPaying } = getState().newOrder;
        if (!isPaying && (hasPassed || isStillAnnounced(getState()))) dispatch(fetchLaunchingSoonOffer(true));
        if (!isPaying) recheckCoupon(store);
        again = hasPassed || isPaying ? now + minute : Number.POSITIVE_INFINITY;
      }
      next = Math.min(...moments.filter((moment) => moment > now));
      const wake = Math.min(next, again);
      if (Number.isFinite(wake)) return wake - now;
    });
  }, [store, moments]);
}
