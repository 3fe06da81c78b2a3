import { apiEndPoints, send } from '#/net';
import { testBackend } from '../../../backend/testing';
import type { LoyaltyStatus } from '../cart/types';
import { activateMembership } from './clubApi';
import { giftMilestones } from './giftMilestones';
import { streakSteps } from './streakSteps';
import type { Streaks } from './types';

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
  ['the first gift', 2, [0, 3], 4, [6, 10]],
  ['the last gift', 9, [0, 3, 6, 10], 0, []],
])(
  'after %s was taken, the services promise no other one too early',
  async (_, streak, giftsTaken, away, left) => {
    const club = { isMember: true, spent: 6000, since: 1, streak, giftsTaken };
    const { token: jwtToken } = backend.world.signIn('9811300002', { club });
    const ask = <Data>(url: string) => send<{ data: Data }>({ method: 'GET', url, jwtToken });
    const { data: status } = await ask<LoyaltyStatus>(apiEndPoints.wallet);
    expect(status.x_info).toMatchObject({ gift_eligibility: false, next_order_dif: away });
    const { data: info } = await ask<Streaks>(apiEndPoints.streaksInfo);
    expect(info.streak_pattern).toEqual(left);
  },
);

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

const locked = (order: string, away: string) =>
  `${order} Order - Gift worth upto ₹2000: You are ${away} away`;
const unlocked = (name: string) => `${name} - Free Gift Unlocked: Add a gift`;

test.each([
  [[3, 6, 10], 4, true, 2, [unlocked('3rd Order'), locked('6th', '1 order'), locked('10th', '5 orders')]],
  [
    [3, 6, 11, 15],
    1,
    false,
    2,
    [locked('3rd', '1 order'), locked('6th', '4 orders'), locked('11th', '9 orders')],
  ],
  [[3, 6], 2, true, 1, [unlocked('3rd Order'), locked('6th', '3 orders')]],
  [
    [3],
    2,
    false,
    1,
    ['3rd Order - Unlocking soon: Add this gift once previous free gift order is delivered'],
  ],
  [[3], 0, true, 3, [unlocked('Welcome'), locked('3rd', '2 orders')]],
  [[3, 6], 6, false, 3, []],
])('the gift cards of %j after %d orders, on offer %s', (pattern, count, isEligible, nextOrderDif, cards) => {
  const milestones = giftMilestones({ pattern, count, isEligible, nextOrderDif });
  expect(milestones.map(({ title, line }) => `${title}: ${line}`)).toEqual(cards);
});
