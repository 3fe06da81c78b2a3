/*
 * Fetches pages of the capsule feed and posts clicks on capsules. A feed request waits its turn in
 * a queue, reads the ids already served, sends them along, shapes the answer and stores the longer
 * list before it resolves. The order matters, because the next request in the queue reads what
 * this one wrote.
 */
import { getLocalStorage, setLocalStorage, updateLocalStorageItem } from '#/core/storage';
import { createQueue } from '#/core/utils/queue';
import { day } from '#/core/utils/timeUnits';
import { incrementTooltipCount, shouldShowTooltip } from '#/core/utils/tooltips';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { shapeProducts } from '#/features/product/productShape';
import { adminApiBaseUrl, apiEndPoints, send } from '#/net';
import { recordsOf, withDefaults } from '#/net/shape';
import type {
  CapsuleFeedPage,
  CapsuleFeedRequest,
  CapsuleId,
  CapsuleRecord,
  CapsuleViewedState,
  MediaClickEvent,
} from './types';

const { queltoItInfo, viewedQueltoItItemIds } = keysOfAsyncStorage;
const viewedState = 'viewedState';
const clearedMark = 'clearsQueltoIt';
const maxViewedIds = 200;

/** Drops the stored record once per install. */
async function checkToClearLocalStorageQueltoIt() {
  // A tooltip counter serves as a once-only flag: with a limit of 1, the check passes until the
  // next line raises the count.
  if (!(await shouldShowTooltip(clearedMark, 1))) return;
  await incrementTooltipCount(clearedMark);
  await setLocalStorage(queltoItInfo, viewedQueltoItItemIds, null);
}

/** The stored state; an empty one if it is missing, unreadable or more than a day old. */
async function readViewedState(): Promise<CapsuleViewedState> {
  const fresh = { lastCollectionId: null, viewedIds: [], lastRefreshTime: Date.now() };
  const stored = withDefaults(await getLocalStorage<CapsuleViewedState>(queltoItInfo, viewedState), {
    viewedIds: [],
    lastRefreshTime: 0,
  });
  // Requests carry the stored time over instead of renewing it, so the day runs from the first
  // request of a round, not the latest. A missing time counts as 0 and is therefore too old.
  return fresh.lastRefreshTime - stored.lastRefreshTime > day ? fresh : stored;
}

/**
 * Filling the gaps here lets the slice read the engagement metrics of every capsule without
 * checking for them.
 */
const shapeCapsule = (capsule: CapsuleRecord): CapsuleRecord => ({
  ...withDefaults(capsule, { cta: '', type: '', filters: {}, thumbnail_url: '', likes: 0, shares: 0 }),
  // A collection's id may come as a number.
  value: String(capsule.value ?? ''),
  pinned_product_ids: shapeProducts(capsule.pinned_product_ids),
  plp_product_ids: shapeProducts(capsule.plp_product_ids),
  engagement_metrics: withDefaults(capsule.engagement_metrics, { likes: 0, shares: 0 }),
});

/**
 * The loose comparison rejects null and undefined but keeps an id of 0.
 */
const canBeShown = ({ id, media_url }: CapsuleRecord) => id != null && typeof media_url === 'string';

async function fetchUnviewed(
  request: Omit<CapsuleFeedRequest, 'viewed_ids'>,
  state: CapsuleViewedState,
): Promise<CapsuleFeedPage> {
  const { data } = await send<CapsuleFeedPage>({
    method: 'POST',
    baseUrl: adminApiBaseUrl,
    url: apiEndPoints.queltoIt,
    params: { ...request, viewed_ids: state.viewedIds.join(',') },
  });
  // Thrown before anything is written, so a malformed answer leaves the served ids as they were.
  if (!Array.isArray(data?.collections)) throw new Error('Invalid response format');
  const collections = recordsOf(data.collections).filter(canBeShown).map(shapeCapsule);
  const lastKey = data.lastKey ?? null;

  // A Set keeps insertion order, so a repeated id holds its old place and the slice drops the ids
  // served longest ago.
  const merged = [...new Set([...state.viewedIds, ...collections.map(({ id }) => id)])];
  const next = {
    lastCollectionId: lastKey,
    viewedIds: collections.length ? merged.slice(-maxViewedIds) : [],
    lastRefreshTime: state.lastRefreshTime,
  };
  await updateLocalStorageItem(queltoItInfo, viewedState, next);
  // No capsules although ids were sent means that all have been served. `next` then holds no ids,
  // so a second empty answer ends the recursion.
  const isAllViewed = !collections.length && state.viewedIds.length > 0;
  return isAllViewed ? fetchUnviewed(request, next) : { collections, lastKey };
}

const enqueue = createQueue();

export const ReelsApi = {
  /**
   * The next capsules that this device was not served within a day; after the last one the feed starts over. Calls run
   * one after another, because each sends the ids that the one before it stored.
   */
  fetchQueltoItData: (limit = 4, include = false, collection_id?: CapsuleId) =>
    enqueue('feed', async () => {
      // Must finish before the state is read, or the first request would still send the old ids.
      await checkToClearLocalStorageQueltoIt();
      return fetchUnviewed({ limit, ...(include && { include, collection_id }) }, await readViewedState());
    }),

  updateMediaClickStream: async (params: MediaClickEvent) =>
    (await send({ method: 'POST', url: apiEndPoints.mediaClickStream, params })).data,
};
