/*
 * Fetches the new gigs through useGigRequest and puts them in the store, not in local state.
 * Returning to the screen calls `refresh`, while callers get `reload` for a retry.
 */
import { useOnReturn } from '#/core/hooks/useOnReturn';
import { useAppDispatch } from '#/core/store';
import { setNewGigList } from './creatorsSlice';
import { CreatorsGigsApi } from './gigsApi';
import { useGigRequest } from './useGigRequest';

/** Keeps `newGigList` fresh. A failure leaves the previous list in place. */
export function useCreatorsGigs() {
  const dispatch = useAppDispatch();
  const { isLoading, hasFailed, reload, refresh } = useGigRequest(CreatorsGigsApi.getNewGigs, (gigs) =>
    dispatch(setNewGigList(gigs)),
  );
  useOnReturn(refresh);
  return { isGigCarouselLoading: isLoading, hasFailed, reload };
}
