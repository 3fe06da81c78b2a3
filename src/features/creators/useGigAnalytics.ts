/*
 * Loads a creator's past gigs and totals as two separate requests with separate results. Each one
 * first resolves the creator's id and then calls its endpoint with that id and the token.
 */
import { useState } from 'react';
import { useOnReturn } from '#/core/hooks/useOnReturn';
import { useAppStore } from '#/core/store';
import { getGigAnalyticsApi } from './analyticsApi';
import { resolveCreatorId } from './resolveCreatorId';
import type { CreatorAnalyticsMetrics, GigAnalyticsItem } from './types';
import { useGigRequest } from './useGigRequest';

/** The creator's past gigs and totals; both reload whenever the screen returns to the front. */
export function useGigAnalytics() {
  const { getState } = useAppStore();
  // Reads the store when a request runs, not when the hook renders, so the id is resolved from the
  // current state.
  const asCreator = async (jwtToken: string) => ({ creatorId: await resolveCreatorId(getState()), jwtToken });
  const [analyticsList, setAnalyticsList] = useState<GigAnalyticsItem[]>([]);
  const [creatorAnalyticsMetrics, setMetrics] = useState<CreatorAnalyticsMetrics>();
  const list = useGigRequest(
    (jwtToken) => asCreator(jwtToken).then(getGigAnalyticsApi.getGigAnalyticsList),
    ({ analytics }) => setAnalyticsList(analytics),
  );
  const metrics = useGigRequest(
    (jwtToken) => asCreator(jwtToken).then(getGigAnalyticsApi.getCreatorAnalyticsMetrics),
    setMetrics,
  );

  function reload() {
    list.reload();
    metrics.reload();
  }

  useOnReturn(reload);

  // `isLoading` follows the list alone, so the totals may still be undefined when it turns false.
  // A failure of either request sets `hasFailed`, and `reload` repeats both.
  return {
    analyticsList,
    creatorAnalyticsMetrics,
    isLoading: list.isLoading,
    hasFailed: list.hasFailed || metrics.hasFailed,
    reload,
  };
}
