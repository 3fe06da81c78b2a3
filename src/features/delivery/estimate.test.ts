/*
 * Checks how an answer from the delivery service turns into an estimate or an error, each time in
 * a new store so that `defaultEDD` starts out empty.
 */
import { createStore } from '#/app/store';
import { dispatchAndWait } from '#/core/store';
import { testBackend } from '../../../backend/testing';
import { fetchEstimatedDeliveryDate } from './clickPostSlice';

const backend = testBackend();

async function check() {
  const store = createStore();
  await dispatchAndWait(store.dispatch, fetchEstimatedDeliveryDate({ pincode: '560038' }));
  return store.getState().clickPost;
}

// Objects are faulty answers, numbers are HTTP statuses.
test.each([{ body: { data: {} } }, { body: { data: { sla: null } } }, 429, 403])(
  '%j is a failure that says nothing about the place',
  async (fault) => {
    backend.fail('/main/orders/delivery-checker/v1', fault);
    expect(await check()).toMatchObject({ isError: true, isUnserved: false, defaultEDD: '' });
  },
);

test('a one-day delivery is promised for tomorrow', async () => {
  // One day in milliseconds after the backend's own clock, not the machine's.
  const tomorrow = new Date(backend.world.clock.now() + 86_400_000);
  // The leading space and `\b` in the pattern keep day 2 from matching 12 or 20.
  const date = tomorrow.toLocaleDateString('en-US', { day: 'numeric', timeZone: 'Asia/Kolkata' });
  expect(await check()).toMatchObject({ defaultEDD: 1, clickPostData: expect.stringMatching(` ${date}\\b`) });
});
