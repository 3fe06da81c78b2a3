import type { ActionCreatorWithoutPayload, UnknownAction } from '@reduxjs/toolkit';
import { call, getContext, put, takeEvery } from 'redux-saga/effects';
import type { AppDispatch, RootState } from '#/app/store';
import { logFailure } from '#/net/log';

export type TaskTools = { dispatch: AppDispatch; getState: () => RootState };

/** From the request's payload to the action that stores the answer; nothing when there is nothing to store. */
export type Worker<Payload> = (payload: Payload, tools: TaskTools) => Promise<UnknownAction | undefined>;

type Options = {
  /**
   * Names the query that the state is about, for lists that can be asked for again. An answer, or a failure, that
   * comes when the state has moved on to another query is dropped.
   */
  query?: (state: RootState) => unknown;
};

/** An action that says no more than that the request failed, or one that is told which request and why. */
type Failure<Payload> = ActionCreatorWithoutPayload | ((payload: Payload, error: unknown) => UnknownAction);

type Handler = Options & { type: string; worker: Worker<never>; failure: Failure<never> };

/** Ties a request action to the worker that answers it and to the action that says it failed. */
export const on = <Payload>(
  request: { type: string } & ((payload: Payload) => { payload: Payload }),
  worker: Worker<Payload>,
  failure: Failure<Payload>,
  options: Options = {},
): Handler => ({ type: request.type, worker, failure, ...options });

function* run({ worker, failure, query }: Handler, action: UnknownAction & { payload?: unknown }) {
  const tools: TaskTools = yield getContext('tools');
  const asked = query?.(tools.getState());
  const isLate = () => query?.(tools.getState()) !== asked;
  try {
    const answer: UnknownAction | undefined = yield call(worker, action.payload as never, tools);
    if (answer && !isLate()) yield put(answer);
  } catch (error) {
    logFailure(action.type, error);
    if (!isLate())
      yield put((failure as (payload: unknown, error: unknown) => UnknownAction)(action.payload, error));
  }
}

/**
 * The background task of one feature. Each request starts a run of its own; whatever goes wrong in a run becomes
 * its failure action, so no error can reach the other tasks.
 */
export const backgroundTask = (...handlers: Handler[]) =>
  function* task(): Generator {
    for (const handler of handlers) yield takeEvery(handler.type, run, handler);
  };
