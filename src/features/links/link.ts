import { logFailure } from '#/net/log';

/** A link taken apart. */
export type Link = {
  /** Links of the app's own have some word here. */
  host: string;
  /** All that follows the host, without the query. */
  path: string;
  segments: string[];
  query: Record<string, string>;
};

function readQuery(text: string): Record<string, string> {
  const query: Record<string, string> = {};
  try {
    for (const piece of decodeURI(text).split('&')) {
      const [, key, value] = /^([^=]*)=?(.*)$/s.exec(piece) ?? [];
      if (key) query[key] = decodeURIComponent(value);
    }
  } catch (error) {
    // What was read so far holds.
    logFailure('Failed to decode URI params:', error);
  }
  return query;
}

/**
 * Takes a link apart; nothing when it is none. The senders of links encode them as a whole, so it is decoded before
 * it is split.
 */
export function parseLink(text: string): Link | undefined {
  try {
    // In a plain link the fragment goes before decoding, so that a `%23` in a value survives.
    const url = text.includes('://')
      ? decodeURIComponent(text.split('#')[0])
      : decodeURIComponent(text).split('#')[0];
    const [, address] = url.split('://');
    if (!address) return undefined;
    const [place, query] = address.split('?');
    const [host = '', ...segments] = place.split('/').filter(Boolean);
    const path = place.slice(place.indexOf('/') + 1 || place.length);
    return { host, path, segments, query: query ? readQuery(query) : {} };
  } catch {
    return undefined;
  }
}
