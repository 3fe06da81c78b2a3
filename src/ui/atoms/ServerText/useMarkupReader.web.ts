import { useEffect, useState } from 'react';
import { logFailure } from '#/net/log';

// The parser is too large for the first bundle. This file must stay its only importer in the browser.

let parser: typeof import('./markup') | undefined;
let loading: Promise<void> | undefined;

const retryAfter = 2000;

async function fetchParser(): Promise<void> {
  try {
    parser = await import('./markup');
  } catch (error) {
    logFailure('markup', error);
    await new Promise<void>((resolve) => setTimeout(resolve, retryAfter));
    return fetchParser();
  }
}

/** One download however often it is called, retried until it arrives. */
const load = () => (loading ??= fetchParser());

// Prefetched after the first screen, so that later screens render their HTML at once.
setTimeout(load, 1500);

export function useMarkupReader(isNeeded: boolean) {
  const [, setLoaded] = useState(false);
  const isWaiting = isNeeded && !parser;
  useEffect(() => {
    if (isWaiting) load().then(() => setLoaded(true));
  }, [isWaiting]);
  return parser?.readMarkup;
}
