import { useLayoutEffect, useState } from 'react';
import type { RouteParams } from '#/core/navigation';
import { useAppStore } from '#/core/store';
import { handleFetchQueltoItCapsules } from './capsuleActions';

type Start = {
  /** Changes with every new start, also at the same position, so that the feed is re-created. */
  key: number;
  /** Undefined while a linked capsule loads, and after that has failed. */
  position?: number;
  /** The linked capsule no longer exists, so the feed starts at its first one. */
  isLinkGone?: boolean;
};

/** Where the feed starts for the route's parameters. Fetches the first page, or a linked capsule that is not held. */
export function useFeedStart(params: RouteParams['discover']) {
  const { dispatch, getState } = useAppStore();
  const [start, setStart] = useState<Start>();

  async function open() {
    const key = (start?.key ?? 0) + 1;
    const linkedId = params?.isFromDeepLinking ? params.collectionId : undefined;
    const { queltoItCapsules, pendingFetches } = getState().reels;
    if (linkedId === undefined) {
      const startAt = params?.startAt ?? 0;
      setStart({ key, position: queltoItCapsules[startAt] ? startAt : 0 });
      if (!queltoItCapsules.length && !pendingFetches)
        handleFetchQueltoItCapsules(dispatch, { refetch: true });
      return;
    }

    const find = () => getState().reels.queltoItCapsules.findIndex(({ id }) => `${id}` === `${linkedId}`);
    setStart({ key });
    if (find() < 0 && !(await handleFetchQueltoItCapsules(dispatch, { includeId: linkedId }))) return;
    const found = find();
    // A newer start may have come during the request.
    setStart((now) =>
      now?.key === key ? { key, position: Math.max(found, 0), isLinkGone: found < 0 } : now,
    );
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: every navigation here brings a new object
  useLayoutEffect(() => {
    // A tab press keeps the feed as it is.
    if (!start || params?.scrollToTop === undefined) open();
  }, [params]);

  return { ...start, retry: open };
}
