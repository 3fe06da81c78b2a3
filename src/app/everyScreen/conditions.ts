import { fireEvent } from '@testing-library/react-native';
import type { Backend } from '../../../backend';
import type { Fault } from '../../../backend/faults';
import { testBackend } from '../../../backend/testing';
import { stopClock, type View } from './device';
import { type RowName, table } from './table';
import { check, has, startVisit, type Visit } from './visit';

const retryControl = /^(try again|refetch|retry)/i;

/** Sets every array in a response to null, as a server does that serialises an empty list that way. */
export const withNullLists = (body: unknown) =>
  JSON.parse(JSON.stringify(body ?? null, (_, value) => (Array.isArray(value) ? null : value)));

function heal({ device }: Visit, backend: Backend) {
  backend.heal();
  Object.assign(device, { hangs: () => false, arePagesDown: false });
}

/** Without its data a screen has to say so, and its retry has to bring the data once the services are back. */
async function expectRecovery(visit: Visit, backend: Backend) {
  const { row, settle, hasAlert } = visit;
  let view = await settle();
  const retryOf = ({ controls }: View) => controls.find(({ name }) => retryControl.test(name));
  if (row.confirms) {
    check(!has(view, row.shows), 'False success', view);
    return check(hasAlert() || has(view, /^Retry Payment/i), 'The failure is not reported', view);
  }
  if (row.isOptional || has(view, row.shows)) return;
  check(retryOf(view) || hasAlert(), 'Neither the data nor a failure is shown', view);
  if (!retryOf(view)) return;

  heal(visit, backend);
  for (let presses = 0; presses < 5 && !has(view, row.shows); presses++) {
    const retry = retryOf(view);
    if (retry) fireEvent.press(retry.node);
    view = await settle();
  }
  check(has(view, row.shows), 'The retry does not bring the data', view);
}

type Condition = (visit: Visit, backend: Backend) => Promise<unknown>;

const openWith = ({ open, device }: Visit, backend: Backend, fault: Fault) =>
  open(() => {
    backend.fail('*', fault);
    device.hangs = () => fault === 'hang';
    device.arePagesDown = fault === 500;
  });

export const conditions = {
  async 'signed in'({ row, open, device, settle }) {
    await open();
    await device.wait(10, (view) => has(view, row.shows));
    const view = await settle();
    check(has(view, row.shows), `${row.shows} is missing`, view);
    check(!view.controls.some(({ name }) => retryControl.test(name)), 'A part of the screen failed', view);
  },
  async 'as a guest'({ row, open, settle }) {
    await open();
    const view = await settle();
    check(!row.confirms || !has(view, row.shows), 'False success', view);
  },
  async 'with the services down'(visit, backend) {
    await openWith(visit, backend, 500);
    await expectRecovery(visit, backend);
  },
  async 'with requests that hang'(visit, backend) {
    await openWith(visit, backend, 'hang');
    const view = await visit.device.wait(0.25);
    if (!visit.row.confirms) visit.findWayBack(view);
    await expectRecovery(visit, backend);
  },
  async 'with the login refused'(visit, backend) {
    await openWith(visit, backend, 401);
    const view = await visit.settle();
    check(!visit.row.confirms || !has(view, visit.row.shows), 'False success', view);
  },
  async 'with empty responses'(visit, backend) {
    await openWith(visit, backend, { body: {} });
    await (visit.row.isEmptyValid ? visit.settle() : expectRecovery(visit, backend));
  },
  async 'with null for every list'(visit, backend) {
    await openWith(visit, backend, { edit: withNullLists });
    await visit.settle();
  },
} satisfies Record<string, Condition>;

/** One test for each row of the table. Each condition has a file of its own, so that Jest runs them in parallel. */
export function testEveryScreen(condition: keyof typeof conditions) {
  // The demo data is dated from the backend's start.
  beforeAll(stopClock);
  const backend = testBackend();
  let visit: Visit;
  afterEach(() => visit.stop());

  test.each(Object.keys(table) as RowName[])(
    `%s ${condition}`,
    async (name) => {
      visit = await startVisit(backend, name, { asGuest: condition === 'as a guest' });
      await conditions[condition](visit, backend);
      await visit.leave();
    },
    // The first test waits for Babel to transform most of the app.
    180_000,
  );
}
