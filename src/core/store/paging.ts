import type { RootState } from '#/app/store';
import { type Failure, on, type RequestAction, type Worker } from './tasks';

/** Where a paged list stands. The slice keeps one beside the list, which keeps its own field name. */
export type Paging = {
  /** Raised by every restart, so that responses to an older query are dropped. */
  query: number;
  /** The page being loaded, or the next one to load; after a failure, the one that failed. */
  page: number;
  /** Items received for this query, repeated ones included. */
  received: number;
  status: 'idle' | 'loading' | 'failed' | 'ended';
};

export const initialPaging: Paging = { query: 0, page: 1, received: 0, status: 'idle' };

/** For a list that is emptied before it is requested again. */
export function restartPaging(paging: Paging) {
  Object.assign(paging, initialPaging, { query: paging.query + 1 });
}

/** For the request's reducer. Without `restart` it does nothing while a page loads, or after the last one. */
export function requestPage(paging: Paging, restart = false) {
  if (restart) restartPaging(paging);
  if (paging.status !== 'ended') paging.status = 'loading';
}

/** The server tells the end by a total or by a flag; an empty page is the end in any case. */
export type Page<Item> = { items: readonly Item[]; total?: number; hasNext?: boolean };

/** For the success reducer: returns the list with the page added. Page 1 replaces it; repeated items are left out. */
export function receivePage<Item>(
  paging: Paging,
  list: readonly Item[],
  { items, total = Number.POSITIVE_INFINITY, hasNext = true }: Page<Item>,
  keyOf: (item: Item) => unknown,
): Item[] {
  const kept = paging.page === 1 ? [] : list;
  const keys = new Set(kept.map(keyOf));
  paging.page += 1;
  paging.received += items.length;
  paging.status = items.length && hasNext && paging.received < total ? 'idle' : 'ended';
  return [...kept, ...items.filter((item) => !keys.has(keyOf(item)))];
}

/** For the failure reducer. The next request asks for the same page again. */
export function failPage(paging: Paging) {
  paging.status = 'failed';
}

export const isLoadingFirstPage = ({ status, page }: Paging) => status === 'loading' && page === 1;
export const isLoadingNextPage = ({ status, page }: Paging) => status === 'loading' && page > 1;

/**
 * Like `on`, for a paged list: one request at a time, and the worker is told which page to load. `idOf` tells apart the
 * lists that share a request, one for each product for example.
 */
export const onPage = <Payload>(
  request: RequestAction<Payload>,
  worker: Worker<Payload & { page: number }>,
  failure: Failure<Payload>,
  pagingOf: (state: RootState, payload: Payload) => Paging | undefined,
  idOf: (payload: Payload) => unknown = () => '',
) =>
  on(
    request,
    async (payload, tools) => {
      const paging = pagingOf(tools.getState(), payload);
      return paging?.status === 'loading' ? worker({ ...payload, page: paging.page }, tools) : undefined;
    },
    failure,
    {
      query: (state, payload) => `${idOf(payload)} ${pagingOf(state, payload)?.query}`,
      ignoreWhileRunning: true,
    },
  );
