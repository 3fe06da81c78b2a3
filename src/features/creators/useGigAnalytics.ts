import { useRef, useState } from 'react';
import { onScreenFocus } from '#/core/navigation';
import { useAppSelector } from '#/core/store';
import { getGigAnalyticsApi } from './analyticsApi';
import type { CreatorAnalyticsMetrics, GigAnalyticsItem } from './types';
import { useGigRequest } from './useGigRequest';

/** The creator's past gigs and totals; both reload whenever the screen returns to the front. */
export function useGigAnalytics() {
  const creatorId = useAppSelector((state) => state.creatorRegistration.creatorId);
  const [analyticsList, setAnalyticsList] = useState<GigAnalyticsItem[]>([]);
  const [creatorAnalyticsMetrics, setMetrics] = useState<CreatorAnalyticsMetrics>();
  const list = useGigRequest(
    (jwtToken) => getGigAnalyticsApi.getGigAnalyticsList({ creatorId, jwtToken }),
    ({ analytics }) => setAnalyticsList(analytics),
  );
  const metrics = useGigRequest(
    (jwtToken) => getGigAnalyticsApi.getCreatorAnalyticsMetrics({ creatorId, jwtToken }),
    setMetrics,
  );

  function reload() {
    list.reload();
    metrics.reload();
  }

  const hasBeenInFront = useRef(false);
  onScreenFocus(() => {
    if (hasBeenInFront.current) reload();
    hasBeenInFront.current = true;
  });

  return {
    analyticsList,
    creatorAnalyticsMetrics,
    isLoading: list.isLoading,
    hasFailed: list.hasFailed || metrics.hasFailed,
    reload,
  };
}
