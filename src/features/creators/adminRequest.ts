import { isAxiosError } from 'axios';
import { adminApiBaseUrl, isRefusal, refusalMessage, send } from '#/net';

/** Fills the `{name}` placeholders of an endpoint's path and appends the query, both encoded. */
export function adminPath(
  path: string,
  values: Record<string, string> = {},
  query?: Record<string, string | number>,
) {
  const filled = path.replace(/\{(\w+)\}/g, (_, name) => encodeURIComponent(values[name]));
  const pairs = Object.entries(query ?? {}).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  return pairs.length ? `${filled}?${pairs.join('&')}` : filled;
}

/** GET on the admin API; resolves to the body's `data`. */
export const getAdminData = <Data>(url: string, jwtToken?: string) =>
  send<{ data: Data }>({ method: 'GET', baseUrl: adminApiBaseUrl, url, jwtToken }).then(({ data }) => data);

/** POST or PATCH on the admin API; resolves to the body. */
export const sendAdmin = <Body>(method: 'POST' | 'PATCH', url: string, jwtToken: string, params?: object) =>
  send<Body>({ method, baseUrl: adminApiBaseUrl, url, params, jwtToken }).then(({ data }) => data);

/** The reason of a 4xx response: the programme's services give it as `error` or as `message`. */
export function gigRefusal(failure: unknown): string | undefined {
  const error: unknown = isAxiosError(failure) && isRefusal(failure) && failure.response?.data?.error;
  return typeof error === 'string' && error ? error : refusalMessage(failure);
}
