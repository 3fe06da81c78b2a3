import { isAxiosError } from 'axios';

/** Describes an error for logs; never includes headers, tokens, queries or bodies. */
export function describeFailure(error: unknown): string {
  if (isAxiosError(error)) {
    const { config, response, code } = error;
    const path = `${config?.baseURL ?? ''}${config?.url ?? ''}`
      .replace(/^[a-z]+:\/\/[^/]*/i, '')
      .split(/[?#]/)[0];
    const reason = response ? [response.status, response.status < 400 && code] : [code, error.message];
    return [config?.method?.toUpperCase(), path, ...reason].filter(Boolean).join(' ');
  }
  return error instanceof Error ? error.message : String(error);
}

/** Logs a handled error. Use this instead of `console`. */
export function logFailure(tag: string, error: unknown) {
  // biome-ignore lint/suspicious/noConsole: this is the log
  console.info(`${tag} ==> ${describeFailure(error)}`);
}
