import { isAxiosError } from 'axios';

/** The status of an error response; undefined when none arrived. */
export const statusOf = (error: unknown) => (isAxiosError(error) ? error.response?.status : undefined);

/**
 * Whether the services understood the request and said no. After any other failure (no network, time-out, 5xx, too
 * many requests) there is no verdict, and a write may or may not have happened.
 */
export function isRefusal(error: unknown) {
  const status = statusOf(error) ?? 0;
  return status >= 400 && status < 500 && status !== 408 && status !== 429;
}

/** The reason that a 4xx response gives, fit to be shown to the shopper. */
export function refusalMessage(error: unknown): string | undefined {
  if (!isAxiosError(error) || (error.response?.status ?? 500) >= 500) return undefined;
  const message: unknown = error.response?.data?.message;
  return typeof message === 'string' && message ? message : undefined;
}
