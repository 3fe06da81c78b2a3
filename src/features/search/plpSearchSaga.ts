import { backgroundTask } from '#/core/store';
import { listTasks } from '#/features/listing/listTasks';
import { plpSearchSlice } from './plpSearchSlice';
import { fetchSearchPage } from './searchApi';

export const plpSearchSaga = backgroundTask(
  ...listTasks({
    actions: plpSearchSlice.actions,
    read: (state) => state.plpSearch,
    fetchPage: fetchSearchPage,
  }),
);
