import { backgroundTask, on } from '#/core/store';
import { fetchFilters, fetchListing } from './listingApi';
import { listTasks } from './listTasks';
import {
  fetchPLPFiltersData,
  fetchPLPFiltersDataFailure,
  fetchPLPFiltersDataSuccess,
  plpSlice,
} from './plpSlice';

export const plpSaga = backgroundTask(
  ...listTasks({ actions: plpSlice.actions, read: (state) => state.plp, fetchPage: fetchListing }),
  on(
    fetchPLPFiltersData,
    async (request: ReturnType<typeof fetchPLPFiltersData>['payload'], { getState }) => {
      const response = await fetchFilters(request);
      const { qcServiceable } = getState().clickPost;
      return fetchPLPFiltersDataSuccess({ id: request.id, response, qcServiceable });
    },
    fetchPLPFiltersDataFailure,
  ),
);
