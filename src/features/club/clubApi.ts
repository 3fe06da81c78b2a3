import { apiEndPoints, send } from '#/net';
import { required, stringsOf, withDefaults } from '#/net/shape';
import type { Activation } from './types';

/** Rejects unless the response confirms the membership. */
export async function activateMembership(jwtToken: string) {
  const { data } = await send<{ data: Activation }>({
    method: 'GET',
    url: apiEndPoints.activateMembership,
    jwtToken,
  });
  if (required(data).membership !== 'SILVER') throw new Error('the membership was not granted');
  return withDefaults(data, { membership_video: '', coins: 0, expiry_days: 0 });
}

export async function getStreakRules() {
  const body = await send<{ rules: string[] }>({ method: 'GET', url: apiEndPoints.streaksInfoTAndC });
  return stringsOf(required(body, 'rules').rules);
}
