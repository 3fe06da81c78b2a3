import { useState } from 'react';
import { useOnReturn } from '#/core/hooks/useOnReturn';
import { useAppDispatch, useAppSelector } from '#/core/store';
import { setOpenGigList } from './creatorsSlice';
import { CreatorsGigsApi } from './gigsApi';
import type { AppliedGig, GigFilter } from './types';
import { useGigRequest } from './useGigRequest';

type Filter = { status: GigFilter };

const isEverything = (filter?: Filter) => !filter || filter.status === 'all';
const none: AppliedGig[] = [];

/**
 * The creator's applications; reloaded, with the current filter, whenever `refetchGigs` or the token changes,
 * and on a return to the screen, since the staff may have decided meanwhile. `getGigListData` changes the filter or retries.
 */
export function useCreatorsActiveGigs() {
  const dispatch = useAppDispatch();
  const openGigList = useAppSelector((state) => state.creators.openGigList);
  const [filter, setFilter] = useState<Filter>();
  const [filtered, setFiltered] = useState(none);

  const { isLoading, hasFailed, reload, refresh } = useGigRequest(
    (jwtToken) => CreatorsGigsApi.getOpenGigs(jwtToken, filter),
    (list) => (isEverything(filter) ? dispatch(setOpenGigList(list)) : setFiltered(list)),
  );
  useOnReturn(refresh);

  function getGigListData(next?: Filter) {
    if (next?.status !== filter?.status) setFiltered(none);
    setFilter(next);
    reload();
  }

  const gigsList = isEverything(filter) ? openGigList : filtered;
  return { gigsList, filter, isLoading, hasFailed, getGigListData };
}
