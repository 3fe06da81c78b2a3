import { hour, minute } from '#/core/utils/timeUnits';
import type { Clock } from './clock';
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
  return {
    ...sale,
    has: (productId: number) => products.has(productId),
    /** Club members get early access. */
    isOpenFor: (isMember: boolean) =>
      clock.now() >= sale.start() - (isMember ? info.early_access_hour * hour : 0) &&
      clock.now() <= sale.end(),
  };
}

/** New styles that are sold from a certain moment on, the first of them at a launch price for some days. */
export function createDrop(clock: Clock, { phases: hours, length_hours: length, sku_list }: Shop['drop']) {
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
      skus.get(productId)?.status === 'active' && drop.phase() === 'running',
    /** Products of the running or upcoming offer, and those announced for later. */
    skus: () =>
      sku_list
        .map(({ product_id, status }) => ({ product_id, status, live_at: liveAt(product_id) as number }))
        .filter(({ status, live_at }) =>
          status === 'active' ? drop.phase() !== 'over' : live_at > clock.now(),
        ),
  };
}

export type Sale = ReturnType<typeof createSale>;
export type Drop = ReturnType<typeof createDrop>;
