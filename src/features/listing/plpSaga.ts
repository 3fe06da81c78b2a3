/*
 * Combines the category listing's page loading, which goes through `fetchListing`, with the filter
 * requests that search results share.
 */
import { backgroundTask } from '#/core/store';
import { fetchListing } from './listingApi';
import { filtersTask, listTasks } from './listTasks';
import { plpSlice } from './plpSlice';

export const plpSaga = backgroundTask(
  ...listTasks({ actions: plpSlice.actions, read: (state) => state.plp, fetchPage: fetchListing }),
  filtersTask(plpSlice.actions, (state) => state.clickPost.qcServiceable),
);
