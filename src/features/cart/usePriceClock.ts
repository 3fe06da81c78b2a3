import { useEffect } from 'react';
import { useAppSelector, useAppStore } from '#/core/store';
import { followClock } from '#/core/utils/clock';
import { indianOffset } from '#/core/utils/timeUnits';
import { saleOpening } from '#/features/sale/useSale';
import { priceRulesChanged } from './cartSlice';

/** Re-prices the bag on every screen at the moment a sale begins or ends, or a drop ends. Mounted once, in `Root`. */
export function usePriceClock() {
  const store = useAppStore();
  const saleStart = useAppSelector(saleOpening);
  const saleEnd = useAppSelector((state) => state.SaleHome.saleEndDate);
  const launchEnd = useAppSelector((state) => state.wtw.launchingSoonOfferDetails?.end_time);

  useEffect(() => {
    const moments = [Date.parse(saleStart ?? ''), Date.parse(saleEnd) - indianOffset + 1, Number(launchEnd)];
    let next = Number.POSITIVE_INFINITY;
    return followClock(() => {
      if (Date.now() >= next) store.dispatch(priceRulesChanged());
      next = Math.min(...moments.filter((moment) => moment > Date.now()));
      if (Number.isFinite(next)) return next - Date.now();
    });
  }, [store, saleStart, saleEnd, launchEnd]);
}
