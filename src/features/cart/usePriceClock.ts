import { useEffect } from 'react';
import { useAppSelector, useAppStore } from '#/core/store';
import { indianOffset, minute } from '#/core/utils/timeUnits';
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
    let timer: ReturnType<typeof setTimeout> | undefined;
    function waitForNext() {
      const next = Math.min(...moments.filter((moment) => moment > Date.now()));
      if (!Number.isFinite(next)) return;
      // In steps of a minute at most: timers stand still while the phone sleeps.
      timer = setTimeout(
        () => {
          if (Date.now() >= next) store.dispatch(priceRulesChanged());
          waitForNext();
        },
        Math.min(next - Date.now(), minute),
      );
    }
    waitForNext();
    return () => clearTimeout(timer);
  }, [store, saleStart, saleEnd, launchEnd]);
}
