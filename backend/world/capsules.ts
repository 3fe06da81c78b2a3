import type { MediaEventName } from '#/features/reels/types';
import type { Shop } from './goods';
import { Refusal } from './refusal';
import type { Storage } from './storage';

type Counts = Partial<Record<MediaEventName, number>>;

/** The short-video feed, and what shoppers have done with each capsule. */
export function createCapsules({ capsules }: Shop, saved: Storage['saved']) {
  const events = saved<Record<string, Counts>>('capsuleEvents', {});
  const byId = (id?: string) => capsules.find((capsule) => String(capsule.id) === id);
  const countsOf = (id: number | string): Counts => events[id] ?? {};

  return {
    countsOf,

    /** The next capsules that were not viewed yet. `firstId` leads the page, viewed or not. */
    next(limit: number, viewedIds: string[], firstId?: string) {
      const first = byId(firstId);
      const rest = capsules.filter((each) => each !== first && !viewedIds.includes(String(each.id)));
      return (first ? [first, ...rest] : rest).slice(0, limit).map((capsule) => {
        const { likes = 0, shares = 0 } = countsOf(capsule.id);
        const base = capsule.engagement_metrics;
        return {
          ...capsule,
          engagement_metrics: { likes: base.likes + likes, shares: base.shares + shares },
        };
      });
    },

    record(id: string, event: MediaEventName) {
      if (!byId(id)) throw new Refusal('We do not know this look', 404);
      events[id] = { ...countsOf(id), [event]: (countsOf(id)[event] ?? 0) + 1 };
    },
  };
}
