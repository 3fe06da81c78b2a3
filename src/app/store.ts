import { configureStore } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { rootReducer } from './rootReducer';
import { rootSaga } from './rootSaga';

/** A store of its own for each test; the app has the one below. */
export function createStore() {
  const context: Record<string, unknown> = {};
  const tasks = createSagaMiddleware({ context });
  const created = configureStore({
    reducer: rootReducer,
    middleware: (defaults) =>
      defaults({
        thunk: false,
        serializableCheck: false,
        immutableCheck: false,
        actionCreatorCheck: false,
      }).concat(tasks),
  });
  context.tools = created;
  tasks.run(rootSaga);
  return created;
}

export const store = createStore();

export type AppStore = typeof store;
export type RootState = ReturnType<typeof rootReducer>;
export type AppDispatch = typeof store.dispatch;
