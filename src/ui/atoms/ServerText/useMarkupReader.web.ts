import { useEffect, useState } from 'react';
import { loadChunk } from '#/platform/loadChunk';

// The parser is too large for the first bundle. This file must stay its only importer in the browser.

let parser: typeof import('./markup') | undefined;

const load = loadChunk('markup', async () => {
  parser = await import('./markup');
});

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
