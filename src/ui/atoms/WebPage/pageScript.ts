import { ownOrigins } from '#/core/utils/ownSite';

const literal = (value: unknown) =>
  JSON.stringify(value).replace(
    /[<\u2028\u2029]/g,
    (char) => `\\u${char.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

/**
 * Builds a script that calls `run` (function source) with `values`. Values are escaped as JSON, and the
 * script does nothing if the page has navigated to a third-party origin.
 *     pageScript('({ token }) => localStorage.setItem("authToken", token)', { token })
 */
export const pageScript = (run: string, values: unknown = null) =>
  `if (${literal(ownOrigins)}.includes(location.origin)) (${run})(${literal(values)}); true;`;
