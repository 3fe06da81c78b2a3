import { ownOrigins } from '#/core/utils/ownSite';

const literal = (value: unknown) =>
  JSON.stringify(value).replace(
    /[<\u2028\u2029]/g,
    (letter) => `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

/**
 * A script for pages of the retailer's own: the text of a function, and what it is called with. The values come in as
 * data, whatever letters they hold, and nothing runs where the page has moved on to another site.
 *
 *     pageScript('({ token }) => localStorage.setItem("authToken", token)', { token })
 */
export const pageScript = (run: string, values: unknown = null) =>
  `if (${literal(ownOrigins)}.includes(location.origin)) (${run})(${literal(values)}); true;`;
