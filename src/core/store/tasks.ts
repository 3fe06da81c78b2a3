import type { ActionCreatorWithoutPayload, UnknownAction } from '@reduxjs/toolkit';
import { getContext, takeEvery } from 'redux-saga/effects';
import type { AppDispatch, RootState } from '#/app/store';
import { createQueue } from '#/core/utils/queue';
import { minute } from '#/core/utils/timeUnits';
import { logFailure } from '#/net/log';

export type TaskTools = { dispatch: AppDispatch; getState: () => RootState };

export type WorkerTools = TaskTools & {
  /**
   * False once the session has ended or the query has changed. Check it before a side effect that follows an `await`
   * (navigation, an alert, a storage write); the returned action is checked for you.
   */
  isCurrent: () => boolean;
};

/** Turns a request's payload into its success action, or into undefined when there is nothing to store. */
export type Worker<Payload> = (payload: Payload, tools: WorkerTools) => Promise<UnknownAction | undefined>;

type Options<Payload> = {
  /** Identifies the current query of a list. A response or failure that arrives after it has changed is dropped. */
  query?: (state: RootState, payload: Payload) => unknown;
  /** Requests that name the same queue run one after another, also across handlers. */
  queue?: string;
  /**
   * Sends a repeated request once: pay, submit, verify. The repeat has the outcome of the one that runs; its reducer
   * still runs. Requests with the same `query` count as repeated, without one those with the same payload.
   */
  ignoreWhileRunning?: boolean;
};

/** A failure action without payload, or a function from the request's payload and the error to an action. */
export type Failure<Payload> =
  ActionCreatorWithoutPayload | ((payload: Payload, error: unknown) => UnknownAction);

export type RequestAction<Payload> = { type: string } & ((payload: Payload) => { payload: Payload });

type Handler = Options<never> & { type: string; worker: Worker<never>; failure: Failure<never> };

/** Ties a request action to its worker and its failure action. */
export const on = <Payload>(
  request: RequestAction<Payload>,
  worker: Worker<Payload>,
  failure: Failure<Payload>,
  options: Options<Payload> = {},
): Handler => ({ type: request.type, worker, failure, ...options });

/** "dropped": outdated by a newer query, or of a session that has ended. */
export type Outcome =
  | { status: 'success'; action?: UnknownAction }
  | { status: 'failure'; error: unknown }
  | { status: 'dropped' };

const dropped: Outcome = { status: 'dropped' };
const waiting = new WeakMap<UnknownAction, (outcome: Outcome) => void>();

/**
 * Dispatches a request action and resolves, never rejects, when its success or failure action is in the store. A
 * worker must not wait for a request of its own queue.
 */
export const dispatchAndWait = (dispatch: AppDispatch, request: UnknownAction) =>
  new Promise<Outcome>((resolve) => {
    waiting.set(request, resolve);
    dispatch(request);
  });

/** How long an answer is relied on without asking again, in milliseconds. */
export const freshFor = 3 * minute;

/** When each request of a store was last sent; 0 after a failure. */
type Facts = { sent: Map<string, number>; factOf: (request: UnknownAction) => string };
const factsOf = new WeakMap<TaskTools['getState'], Facts>();

/**
 * Whether the last answer to the request is old or a failure. One that was never sent is not: whoever needs it first asks
 * for it. A payload tells requests apart only if it is an id.
 */
export function isOld({ getState }: Pick<TaskTools, 'getState'>, request: UnknownAction) {
  const facts = factsOf.get(getState);
  const time = facts?.sent.get(facts.factOf(request));
  // A time in the future means that the phone's clock has been set back.
  return time !== undefined && Math.abs(Date.now() - time) >= freshFor;
}

/** Counts every answer to this type of request as old: a refusal has shown that they can be wrong. */
export function expire({ getState }: Pick<TaskTools, 'getState'>, { type }: { type: string }) {
  const { sent } = factsOf.get(getState) ?? {};
  for (const fact of sent?.keys() ?? []) if (fact.split(' ')[1] === type) sent?.set(fact, 0);
}

/** Repeats those requests whose last answer is old or a failure. Never during a payment (see `isPaying`). */
export function renew(tools: TaskTools, requests: UnknownAction[]) {
  if (tools.getState().newOrder.isPaying) return;
  for (const request of requests) if (isOld(tools, request)) tools.dispatch(request);
}

/** Runs the requests of one store. `isPublic` names the request types whose responses outlive a session. */
export function createTaskRunner(store: TaskTools, isPublic: (type: string) => boolean) {
  const { getState } = store;
  const enqueue = createQueue();
  const running = new Map<string, Promise<Outcome>>();
  const sent = new Map<string, number>();
  const sessionFor = (type: string) => (isPublic(type) ? 'public' : getState().global.sessionId);
  const factOf = ({ type, payload }: UnknownAction) =>
    `${sessionFor(type)} ${type} ${typeof payload === 'string' || typeof payload === 'number' ? payload : ''}`;
  factsOf.set(getState, { sent, factOf });

  async function start(handler: Handler, payload: unknown): Promise<Outcome> {
    const { type, worker, failure, query, queue, ignoreWhileRunning } = handler;
    const sessionOf = () => sessionFor(type);
    const session = sessionOf();
    const queryOf = () => query?.(getState(), payload as never);
    const startQuery = queryOf();
    const isCurrent = () => sessionOf() === session && queryOf() === startQuery;
    const dispatch = ((action: UnknownAction) => {
      if (sessionOf() === session) return store.dispatch(action);
      waiting.get(action)?.(dropped);
      return action;
    }) as AppDispatch;

    const key = `${session} ${type} ${query ? startQuery : JSON.stringify(payload)}`;
    const same = ignoreWhileRunning && running.get(key);
    if (same) return same;
    const fact = factOf({ type, payload });
    sent.set(fact, Date.now());

    async function work(): Promise<Outcome> {
      try {
        let action: UnknownAction | undefined;
        try {
          if (isCurrent()) action = await worker(payload as never, { dispatch, getState, isCurrent });
        } finally {
          // Released before the result is dispatched: a subscriber may answer it with the next request.
          running.delete(key);
        }
        if (!isCurrent()) return dropped;
        if (action) dispatch(action);
        return { status: 'success', action };
      } catch (error) {
        logFailure(type, error);
        if (!isCurrent()) return dropped;
        sent.set(fact, 0);
        dispatch((failure as (payload: unknown, error: unknown) => UnknownAction)(payload, error));
        return { status: 'failure', error };
      }
    }
    let settle = (_outcome: Promise<Outcome>) => {};
    const outcome = new Promise<Outcome>((resolve) => {
      settle = resolve;
    });
    // Entered first, because a worker can end at once.
    if (ignoreWhileRunning) running.set(key, outcome);
    settle(queue ? enqueue(`${session} ${queue}`, work) : work());
    return outcome;
  }

  return (handler: Handler, request: UnknownAction) => {
    start(handler, request.payload)
      .catch((error): Outcome => {
        logFailure(`${request.type} failure action`, error);
        return { status: 'failure', error };
      })
      .then(waiting.get(request));
  };
}

/** The background task of one feature. Every error becomes a failure action, so none can stop the other tasks. */
export const backgroundTask = (...handlers: Handler[]) =>
  function* task(): Generator {
    const run: ReturnType<typeof createTaskRunner> = yield getContext('run');
    for (const handler of handlers) yield takeEvery(handler.type, run, handler);
  };
