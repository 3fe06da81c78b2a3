import { useEffect, useState } from 'react';
import { logFailure } from '#/net/log';

// The parser is too large for the first bundle. This file must stay its only importer in the browser.

const retryAfter = 2000;

let parser: typeof import('./markup') | undefined;
let loading: Promise<void> | undefined;

async function fetchParser() {
  while (!parser) {
    try {
      parser = await import('./markup');
    } catch (error) {
      logFailure('markup', error);
      await new Promise((resolve) => setTimeout(resolve, retryAfter));
    }
  }
}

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
