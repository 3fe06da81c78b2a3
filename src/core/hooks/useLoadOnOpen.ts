import { useCallback, useEffect, useState } from 'react';
import { logFailure } from '#/net';
import { useLatest } from './useLatest';

/** Calls `load` if the page opens without its data. The load has failed when it ends with the data still missing. */
export function useLoadOnOpen(isMissing: boolean, load: () => Promise<unknown>) {
  const latest = useLatest({ isMissing, load });
  const [isLoading, setLoading] = useState(isMissing);
  const retry = useCallback(async () => {
    setLoading(true);
    await latest.current.load().catch((error) => logFailure('Page load', error));
    setLoading(false);
  }, [latest]);
  useEffect(() => {
    if (latest.current.isMissing) retry();
  }, [latest, retry]);
  return { isLoading: isMissing && isLoading, hasFailed: isMissing && !isLoading, retry };
}
