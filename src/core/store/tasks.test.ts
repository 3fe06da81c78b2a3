import { configureStore, createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { failPage, initialPaging, onPage, type Page, receivePage, requestPage } from './paging';
import { backgroundTask, createTaskRunner, dispatchAndWait, on, type TaskTools } from './tasks';

const list = createSlice({
  name: 'list',
  initialState: { items: [] as string[], paging: initialPaging },
  reducers: {
    load(state, { payload }: PayloadAction<{ restart?: boolean }>) {
      requestPage(state.paging, payload.restart);
    },
    loaded(state, { payload }: PayloadAction<Page<string>>) {
      state.items = receivePage(state.paging, state.items, payload, String);
    },
    failed: (state) => failPage(state.paging),
  },
});
const add = createAction<string>('add');
const remove = createAction<string>('remove');
const pay = createAction<string>('pay');
const failed = createAction('failed');
const signOut = createAction('signOut');

const tick = () => new Promise((resolve) => setTimeout(resolve));

/** A store whose workers wait until the test settles their calls. */
function setUp() {
  const calls: { name: unknown; resolve: (value?: unknown) => void; reject: (error: Error) => void }[] = [];
  const call = <Result>(name: unknown) =>
    new Promise<Result>((resolve, reject) => calls.push({ name, resolve: resolve as never, reject }));
  const write = (name: string) => call<undefined>(name);

  const context: Record<string, unknown> = {};
  const sagas = createSagaMiddleware({ context });
  const store = configureStore({
    reducer: {
      list: list.reducer,
      global: (state = { sessionId: 0 }, action) => (signOut.match(action) ? { sessionId: 1 } : state),
    },
    middleware: (defaults) => defaults().concat(sagas),
  });
  const tools = store as unknown as TaskTools;
  context.run = createTaskRunner(tools, () => false);
  sagas.run(
    backgroundTask(
      on(add, write, failed, { queue: 'bag' }),
      on(remove, write, failed, { queue: 'bag' }),
      on(pay, write, failed, { ignoreWhileRunning: true }),
      onPage(
        list.actions.load,
        async ({ page }) => list.actions.loaded(await call(page)),
        list.actions.failed,
        () => store.getState().list.paging,
      ),
    ),
  );
  const started = async () => tick().then(() => calls.map(({ name }) => name));
  return { dispatch: tools.dispatch, read: () => store.getState().list, calls, started };
}

test('queued requests run one after another across handlers, also after a failure', async () => {
  const { dispatch, calls, started } = setUp();
  const outcomes = [add('a'), remove('b')].map((request) => dispatchAndWait(dispatch, request));
  expect(await started()).toEqual(['a']);
  calls[0].reject(new Error('refused'));
  expect(await started()).toEqual(['a', 'b']);
  calls[1].resolve();
  expect(await Promise.all(outcomes)).toMatchObject([{ status: 'failure' }, { status: 'success' }]);
});

test('a second press is sent with the first, whose outcome it has, and accepted after it', async () => {
  const { dispatch, calls, started } = setUp();
  const outcomes = ['bag', 'bag', 'gift card'].map((name) => dispatchAndWait(dispatch, pay(name)));
  expect(await started()).toEqual(['bag', 'gift card']);
  calls[0].reject(new Error('declined'));
  expect(await Promise.all(outcomes.slice(0, 2))).toMatchObject(Array(2).fill({ status: 'failure' }));
  dispatch(pay('bag'));
  expect(await started()).toEqual(['bag', 'gift card', 'bag']);
});

test('a new session neither sends nor waits for the writes of the old one', async () => {
  const { dispatch, calls, started } = setUp();
  const outcomes = [add('hangs'), add('waits'), pay('old')].map((each) => dispatchAndWait(dispatch, each));
  await tick();
  dispatch(signOut());
  dispatch(pay('new pay'));
  dispatch(add('new add'));
  await tick();
  for (const { resolve } of calls) resolve();
  expect(await started()).toEqual(['old', 'hangs', 'new pay', 'new add']);
  expect((await Promise.all(outcomes)).map(({ status }) => status)).toEqual(Array(3).fill('dropped'));
});

test('pages load one at a time, a failed one again, and none after the last', async () => {
  const { dispatch, read, calls, started } = setUp();
  const more = () => dispatch(list.actions.load({}));
  const settle = async (result: Page<string> | Error) => {
    more();
    more();
    if (result instanceof Error) calls.at(-1)?.reject(result);
    else calls.at(-1)?.resolve(result);
    await tick();
  };
  await settle({ items: ['a', 'b'], total: 4 });
  await settle(new Error('down'));
  expect(read().paging.status).toBe('failed');
  await settle({ items: ['b', 'c'], total: 4 });
  more();
  expect(await started()).toEqual([1, 2, 2]);
  expect(read()).toMatchObject({ items: ['a', 'b', 'c'], paging: { status: 'ended' } });
});

test('a restart does not wait for the older query, whose response is dropped', async () => {
  const { dispatch, read, calls } = setUp();
  dispatch(list.actions.load({}));
  dispatch(list.actions.load({ restart: true }));
  calls[1].resolve({ items: ['new'] });
  await tick();
  calls[0].resolve({ items: ['old'] });
  await tick();
  expect(read()).toMatchObject({ items: ['new'], paging: { page: 2, status: 'idle' } });
});
