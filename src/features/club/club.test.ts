import { apiEndPoints, send } from '#/net';
import { testBackend } from '../../../backend/testing';
import type { LoyaltyStatus } from '../cart/types';
import { activateMembership } from './clubApi';
import { streakSteps } from './streakSteps';

const backend = testBackend();

test('joining needs the qualifying spend, and credits the welcome coins once', async () => {
  const { customer, token } = backend.world.signIn('9811300001');
  await expect(activateMembership(token)).rejects.toMatchObject({ response: { status: 403 } });
  customer.club.spent = 6000;
  const [first, second] = await Promise.all([activateMembership(token), activateMembership(token)]);
  expect(second).toEqual(first);
  const { data } = await send<{ data: LoyaltyStatus }>({
    method: 'GET',
    url: apiEndPoints.wallet,
    jwtToken: token,
  });
  expect(data.x_info).toMatchObject({
    is_active: true,
    coins_balance: first.coins,
  });
});

test.each([
  [4, true, [], ['Avail Now', '']],
  [4, false, [], ['Missed', '']],
  [4, false, [4], ['', '']],
  [7, false, [3, 7], ['', '']],
])('gifts at 3 and 6 after %d orders, on offer %s, taken at %j', (count, isOnOffer, taken, notes) => {
  const steps = streakSteps({
    streak_pattern: [3, 6],
    streak_count: count,
    gift_eligibility: isOnOffer,
    gift_redeemed_streaks: taken,
    next_order_dif: 2,
  });
  expect(steps.flatMap(({ gift }) => gift?.note ?? [])).toEqual(notes);
});
