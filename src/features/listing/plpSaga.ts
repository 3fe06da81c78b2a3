import { backgroundTask, on, type Worker } from '#/core/store';
import { fetchFilters, fetchListing } from './listingApi';
import { listTasks } from './listTasks';
import {
  fetchPLPFiltersData,
  fetchPLPFiltersDataFailure,
  fetchPLPFiltersDataSuccess,
  plpSlice,
} from './plpSlice';

const FilterSaga: Worker<ReturnType<typeof fetchPLPFiltersData>['payload']> = async (
  request,
  { getState },
) => {
  const response = await fetchFilters(request);
  const { qcServiceable } = getState().clickPost;
  return fetchPLPFiltersDataSuccess({ id: request.id, response, qcServiceable });
};

export const plpSaga = backgroundTask(
  ...listTasks({ actions: plpSlice.actions, read: (state) => state.plp, fetchPage: fetchListing }),
  on(fetchPLPFiltersData, FilterSaga, fetchPLPFiltersDataFailure),
);
