import { logFailure } from '#/net/log';

export type Link = {
  /** Arbitrary in app-scheme links. */
  host: string;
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
    // Keep the parameters parsed so far.
    logFailure('Failed to decode URI params:', error);
  }
  return query;
}

/**
 * Returns undefined for an invalid link. Senders percent-encode the whole link, so it is decoded before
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
    return { host, segments, query: query ? readQuery(query) : {} };
  } catch {
    return undefined;
  }
}
