import { type Clock, HOUR } from './clock';
import { type Shop } from './goods';

export type Phase = 'coming' | 'running' | 'over';
export const phases: Phase[] = ['coming', 'running', 'over'];

/** A stretch of time that can be moved, so that the shop stands before it, in it or behind it. */
function season(clock: Clock, hours: Record<Phase, { start: number; end: number }>, first: Phase) {
  let start = 0;
  let end = 0;
  const season = {
    start: () => start,
    end: () => end,
    phase(): Phase {
      const now = clock.now();
      if (now < start) return 'coming';
      return now < end ? 'running' : 'over';
    },
    set(phase: Phase) {
      start = clock.now() + hours[phase].start * HOUR;
      end = clock.now() + hours[phase].end * HOUR;
    },
  };
  season.set(first);
  return season;
}

export function createSale(clock: Clock, { phases: hours, info }: Shop['sale']) {
  const times = ({
    start_in_hours: start,
    end_in_hours: end,
  }: {
    start_in_hours: number;
    end_in_hours: number;
  }) => ({
    start,
    end,
  });
  const sale = season(
    clock,
    { coming: times(hours.pre), running: times(hours.live), over: times(hours.over) },
    'coming',
  );
  const products = new Set(info.sale_products);
  return {
    ...sale,
    has: (productId: number) => products.has(productId),
    /** Members of the club are let in early. */
    isOpenFor: (isMember: boolean) =>
      clock.now() >= sale.start() - (isMember ? info.early_access_hour * HOUR : 0) &&
      clock.now() <= sale.end(),
  };
}

/** New styles that are sold from a certain moment on, the first of them at a launch price for some days. */
export function createDrop(clock: Clock, { phases: hours, length_hours: length, sku_list }: Shop['drop']) {
  const from = (start: number) => ({ start, end: start + length });
  const drop = season(
    clock,
    { coming: from(hours.soon), running: from(hours.running), over: from(-length - 1) },
    'coming',
  );
  const skus = new Map(sku_list.map((sku) => [sku.product_id, sku]));
  const liveAt = (productId: number) => {
    const sku = skus.get(productId);
    return sku && drop.start() + (sku.live_in_hours - hours.soon) * HOUR;
  };
  return {
    ...drop,
    /** When a product of the drop goes on sale; nothing for all others. */
    liveAt,
    hasLaunchPrice: (productId: number) =>
      skus.get(productId)?.status === 'active' && drop.phase() === 'running',
    /** What belongs to the running or coming offer, and what is announced for later. */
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
