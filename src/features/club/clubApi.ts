import { apiEndPoints, send } from '#/net';
import { orDefault, recordsOf, required, stringsOf, withDefaults } from '#/net/shape';
import type { Activation, CoinsPage, RedeemConfirmation, RedeemRequest, Streaks } from './types';

const coinsPageSize = 6;

const getData = async <Data extends object>(url: string, jwtToken: string) =>
  required((await send<{ data: Data }>({ method: 'GET', url, jwtToken })).data);

export async function getCoinsPage(arg: string, page: number, jwtToken: string): Promise<CoinsPage> {
  const url = `${apiEndPoints.coinsHistory}?arg=${arg}&page=${page}&limit=${coinsPageSize}`;
  const data = required(await getData<CoinsPage>(url, jwtToken), 'coins_info', 'pagination');
  const expiring = withDefaults(data.nearest_expiry_info, { expiry_points: 0 });
  return {
    coins_info: recordsOf(data.coins_info).map((entry) =>
      withDefaults(entry, { type: '', points: 0, reason: '', date: '' }),
    ),
    nearest_expiry_info: {
      ...expiring,
      expiry_info: recordsOf(expiring.expiry_info).map((each) => withDefaults(each, { points: 0, date: '' })),
    },
    pagination: withDefaults(data.pagination, { total_count: 0 }),
  };
}

export async function getRedeemRequest(orderNumber: string, jwtToken: string) {
  const url = `${apiEndPoints.redeemRequest}?order_number=${encodeURIComponent(orderNumber)}`;
  const data = required(await getData<RedeemRequest>(url, jwtToken), 'order_info');
  return withDefaults(data, { order_info: {}, total_coins: 0 });
}

export const confirmRedeemRequest = (params: RedeemConfirmation, jwtToken: string) =>
  send({ method: 'POST', url: apiEndPoints.confirmRedeemRequest, params, jwtToken });

export async function getStreaks(jwtToken: string): Promise<Streaks> {
  const data = await getData<Streaks>(apiEndPoints.streaksInfo, jwtToken);
  return {
    ...withDefaults(data, { current_streak_count: 0, gift_eligibility: false }),
    streak_pattern: orDefault<number[]>(data.streak_pattern, []).filter(Number.isInteger),
    item_info: recordsOf(data.item_info).map((order) => ({
      ...withDefaults(order, { streak_count: 0 }),
      line_items_info: recordsOf(order.line_items_info),
    })),
  };
}

/** Rejects unless the response confirms the membership. */
export async function activateMembership(jwtToken: string) {
  const data = await getData<Activation>(apiEndPoints.activateMembership, jwtToken);
  if (data.membership !== 'SILVER') throw new Error('the membership was not granted');
  return withDefaults(data, { membership_video: '', coins: 0, expiry_days: 0 });
}

export async function getStreakRules() {
  const body = await send<{ rules: string[] }>({ method: 'GET', url: apiEndPoints.streaksInfoTAndC });
  return stringsOf(required(body, 'rules').rules);
}
