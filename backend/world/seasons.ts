import { hour, minute } from '#/core/utils/timeUnits';
import { DateType } from '#/features/home/types';
import type { Clock } from './clock';
import { isoTime } from './dates';
import type { Shop } from './goods';

export type Phase = 'coming' | 'running' | 'over';
export const phases: Phase[] = ['coming', 'running', 'over'];

type Hours = { start_in_hours: number; end_in_hours: number };

/** A time window that can be moved so that it is upcoming, running or over. */
function createSeason(clock: Clock, hours: Record<Phase, Hours>) {
  let start = 0;
  let end = 0;
  /** Windows start and end on whole minutes. */
  const fromNow = (inHours: number) => {
    const time = clock.now() + inHours * hour;
    return time - (time % minute);
  };
  function set(phase: Phase) {
    start = fromNow(hours[phase].start_in_hours);
    end = fromNow(hours[phase].end_in_hours);
  }
  set('coming');
  return {
    set,
    start: () => start,
    end: () => end,
    phase(): Phase {
      const now = clock.now();
      if (now < start) return 'coming';
      return now < end ? 'running' : 'over';
    },
  };
}

export function createSale(clock: Clock, { phases: { pre, live, over }, info }: Shop['sale']) {
  const sale = createSeason(clock, { coming: pre, running: live, over });
  const products = new Set(info.sale_products);
  /** Club members get early access. */
  const openingFor = (isMember: boolean) => sale.start() - (isMember ? info.early_access_hour * hour : 0);
  return {
    ...sale,
    has: (productId: number) => products.has(productId),
    isOpenFor: (isMember: boolean) => clock.now() >= openingFor(isMember) && clock.now() <= sale.end(),
    /** A tile's countdown to the opening, then to the sale's end. */
    countdownFor(isMember: boolean) {
      const opening = openingFor(isMember);
      const isComing = clock.now() < opening;
      return {
        sale_end_time: isoTime(isComing ? opening : sale.end()),
        date_type: isComing ? DateType.START_DATE : DateType.END_DATE,
      };
    },
  };
}

/**
 * New styles that are sold from a certain moment on, at a launch price until the offer ends. The offer covers the launch
 * of every announced style, because the app announces that price.
 */
export function createDrop(clock: Clock, { phases: hours, length_hours, sku_list }: Shop['drop']) {
  const lastLaunch = Math.max(...sku_list.map((sku) => sku.live_in_hours)) - hours.soon;
  const length = lastLaunch + length_hours;
  const from = (start: number): Hours => ({ start_in_hours: start, end_in_hours: start + length });
  const drop = createSeason(clock, {
    coming: from(hours.soon),
    running: from(hours.running),
    over: from(-length - 1),
  });
  const skus = new Map(sku_list.map((sku) => [sku.product_id, sku]));
  const liveAt = (productId: number) => {
    const sku = skus.get(productId);
    return sku && drop.start() + (sku.live_in_hours - hours.soon) * hour;
  };
  return {
    ...drop,
    /** When a drop product goes on sale; undefined for other products. */
    liveAt,
    hasLaunchPrice: (productId: number) =>
      drop.phase() === 'running' && (liveAt(productId) ?? Number.POSITIVE_INFINITY) <= clock.now(),
    /** The styles of the upcoming or running offer: "draft" are those announced for later, until their launch. */
    skus: () =>
      drop.phase() === 'over'
        ? []
        : sku_list.map(({ product_id, status }) => {
            const live_at = liveAt(product_id) as number;
            return { product_id, status: live_at <= clock.now() ? 'active' : status, live_at };
          }),
  };
}

export type Sale = ReturnType<typeof createSale>;
export type Drop = ReturnType<typeof createDrop>;
