import { configureStore, type UnknownAction } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { endSession } from '#/core/session';
import { createTaskRunner } from '#/core/store/tasks';
import { connectSession } from '#/net/session';
import { isPublicRequest, keptState } from './keptState';
import { rootReducer } from './rootReducer';
import { rootSaga } from './rootSaga';

export type RootState = ReturnType<typeof rootReducer>;

const initialState = rootReducer(undefined, { type: 'init' });

function reducer(state: RootState | undefined, action: UnknownAction): RootState {
  if (!state || !endSession.match(action)) return rootReducer(state, action);
  return rootReducer(keptState(state, initialState), action);
}

/** Each test creates its own store; the HTTP client follows the session of the one created last. */
export function createStore(preloadedState?: RootState) {
  const context: Record<string, unknown> = {};
  const tasks = createSagaMiddleware({ context });
  const created = configureStore({
    reducer,
    preloadedState,
    middleware: (defaults) =>
      defaults({
        thunk: false,
        serializableCheck: false,
        immutableCheck: false,
        actionCreatorCheck: false,
      }).concat(tasks),
  });
  connectSession({
    id: () => created.getState().global.sessionId,
    token: () => created.getState().login.loginAccessToken,
    onRejected: () => created.dispatch(endSession('rejected')),
  });
  context.store = created;
  context.run = createTaskRunner(created, isPublicRequest);
  tasks.run(rootSaga);
  return created;
}

export const store = createStore();

export type AppStore = typeof store;
export type AppDispatch = typeof store.dispatch;
