import { backgroundTask } from '#/core/store';
import { fetchListing } from '#/features/listing/listingApi';
import { filtersTask, listTasks } from '#/features/listing/listTasks';
import { qcPLPSlice } from './qcPLPSlice';

export const qcPLPSaga = backgroundTask(
  ...listTasks({ actions: qcPLPSlice.actions, read: (state) => state.qcPLP, fetchPage: fetchListing }),
  // No "delivery time" filter: everything here comes by quick delivery.
  filtersTask(qcPLPSlice.actions, () => false),
);
