import { type UnknownAction } from '@reduxjs/toolkit';
import { call, getContext, put, takeEvery } from 'redux-saga/effects';
import { type AppDispatch, type RootState } from '#/app/store';
import { logFailure } from '#/net/log';

export type TaskTools = { dispatch: AppDispatch; getState: () => RootState };

/** From the request's payload to the action that stores the answer; nothing when there is nothing to store. */
export type Worker<Payload> = (payload: Payload, tools: TaskTools) => Promise<UnknownAction | undefined>;

type Handler = {
  type: string;
  worker: Worker<never>;
  failure: (payload: never, error: unknown) => UnknownAction;
};

/** Ties a request action to the worker that answers it and to the action that says it failed. */
export const on = <Payload>(
  request: { type: string; (payload: Payload): { payload: Payload } },
  worker: Worker<Payload>,
  failure: (payload: Payload, error: unknown) => UnknownAction,
): Handler => ({ type: request.type, worker, failure });

function* run({ worker, failure }: Handler, action: UnknownAction & { payload?: unknown }) {
  const tools: TaskTools = yield getContext('tools');
  try {
    const answer: UnknownAction | undefined = yield call(worker, action.payload as never, tools);
    if (answer) yield put(answer);
  } catch (error) {
    logFailure(action.type, error);
    yield put(failure(action.payload as never, error));
  }
}

/**
 * The background task of one feature. Each request starts a run of its own; whatever goes wrong in a run becomes
 * its failure action, so no error can reach the other tasks.
 */
export const backgroundTask = (...handlers: Handler[]) =>
  function* task() {
    for (const handler of handlers) yield takeEvery(handler.type, run, handler);
  };
