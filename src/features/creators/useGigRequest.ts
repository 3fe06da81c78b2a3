import { useEffect, useState } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { useAppSelector } from '#/core/store';
import { logFailure } from '#/net';

/**
 * Runs `request` on mount, on `reload`, and whenever `refetchGigs` or the token changes; never for a guest. Only the
 * newest response reaches `onResponse`. Without `request` it waits until there is one.
 */
export function useGigRequest<Data>(
  request: ((jwtToken: string) => Promise<Data>) | undefined,
  onResponse: (data: Data) => void,
) {
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  const refetchGigs = useAppSelector((state) => state.creators.refetchGigs);
  const [reloads, setReloads] = useState(0);
  const [settled, setSettled] = useState({ query: '', hasFailed: false });
  const latest = useLatest({ request, onResponse });
  const query = `${refetchGigs} ${reloads} ${jwtToken} ${!!request}`;

  useEffect(() => {
    const { request, onResponse } = latest.current;
    if (!jwtToken || !request) return;
    let isCurrent = true;
    request(jwtToken).then(
      (data) => {
        if (!isCurrent) return;
        onResponse(data);
        setSettled({ query, hasFailed: false });
      },
      (error) => {
        logFailure('gigs', error);
        if (isCurrent) setSettled({ query, hasFailed: true });
      },
    );
    return () => {
      isCurrent = false;
    };
  }, [query, jwtToken, latest]);

  const isSettled = settled.query === query;
  const isLoading = !!jwtToken && !!request && !isSettled;
  const reload = () => setReloads((count) => count + 1);
  return {
    isLoading,
    hasFailed: isSettled && settled.hasFailed,
    reload,
    /** Reloads unless a request is running. */
    refresh: () => isLoading || reload(),
  };
}
