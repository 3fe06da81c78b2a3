import { apiEndPoints, send } from '#/net';
import { required } from '#/net/shape';

export type CodeRequest = { mobile_number: string; cap_token: string; hash?: string };
export type Verification = { mobile_number: string; otp: string };
/** Has `otp` for a new e-mail address, `email_otp` for one that belongs to a customer. */
export type Registration = {
  name: string;
  email: string;
  mobile_number: string;
  otp?: string;
  email_otp?: string;
};
/** A null token means an unknown number after a verification, and a refused e-mail address after a registration. */
export type LoginResult = { access_token: string | null; shopify_user_id: string | number | null };
export type Login = { userId: string; jwtToken: string };

export const requestCode = (url: string, params: CodeRequest) =>
  send({ method: 'POST', url, params, headers: { 'X-CAP-Token': params.cap_token } });

async function requestLogin(url: string, params: object): Promise<Login | null> {
  const response = await send<{ data: LoginResult }>({ method: 'POST', url, params });
  const { data } = required(response.data, 'data');
  if (data.access_token === null) return null;
  required(data, 'access_token', 'shopify_user_id');
  return { userId: String(data.shopify_user_id), jwtToken: data.access_token };
}

export const verifyCode = (params: Verification) => requestLogin(apiEndPoints.verifyOTP, params);

export const register = (params: Registration) => requestLogin(apiEndPoints.register, params);

export async function isEmailKnown(email: string) {
  const url = `${apiEndPoints.user}?email=${encodeURIComponent(email)}`;
  return (await send<{ status?: string }>({ method: 'GET', url })).status === 'existing';
}

export const requestEmailCode = (params: { email: string }) =>
  send({ method: 'POST', url: apiEndPoints.sendEmailOTP, params });

export const deleteCustomer = (jwtToken: string) =>
  send({ method: 'DELETE', url: apiEndPoints.updateUser, jwtToken });
