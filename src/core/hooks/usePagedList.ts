import { useState } from 'react';
import {
  failPage,
  initialPaging,
  type Page,
  type Paging,
  receivePage,
  requestPage,
} from '#/core/store/paging';
import { logFailure } from '#/net';

type Options<Item> = {
  /** Names the list in the failure log. */
  tag: string;
  keyOf: (item: Item) => unknown;
  /** Called with the whole list and the page just added; not for a response to an older query. */
  onPage?: (list: Item[], page: Page<Item>) => void;
};

/** A paged list in a screen's own state. It starts as "loading", and the caller requests the first page. */
export function usePagedList<Item>(
  fetchPage: (page: number) => Promise<Page<Item>>,
  { tag, keyOf, onPage }: Options<Item>,
) {
  // Mutated, so that a second call in the same frame sees the running request.
  const [paging] = useState(() => ({ ...initialPaging }));
  const [status, setStatus] = useState<Paging['status']>('loading');
  const [items, setItems] = useState<Item[]>([]);

  /** Without `restart`, loads the next page or the one that failed. */
  async function load(restart = false) {
    if (!restart && (paging.status === 'loading' || paging.status === 'ended')) return;
    requestPage(paging, restart);
    setStatus('loading');
    const { query } = paging;
    try {
      const page = await fetchPage(paging.page);
      if (paging.query !== query) return;
      const list = receivePage(paging, items, page, keyOf);
      setItems(list);
      onPage?.(list, page);
    } catch (error) {
      logFailure(tag, error);
      if (paging.query === query) failPage(paging);
    }
    setStatus(paging.status);
  }

  return { items, setItems, status, load };
}
