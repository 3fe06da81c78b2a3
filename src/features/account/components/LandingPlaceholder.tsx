import { useEffect, useState } from 'react';
import { useAppSelector, useAppStore } from '#/core/store';
import { ErrorScreen, errorScreenTypes, LoadFailed } from '#/ui';
import { fetchProfileLandingItem } from '../profileSlice';
import { ProfileShimmer } from './profile/ProfileShimmers';

/**
 * Stands in for a list of the landing record while it is empty: requests the record once, then offers a retry.
 * `message` is given where only a section of the page is missing.
 */
export function LandingPlaceholder({ message }: { message?: string }) {
  const { dispatch, getState } = useAppStore();
  const isLoading = useAppSelector((state) => state.profileLanding.isFetchProfileLoading);
  const [hasAsked, setAsked] = useState(false);

  useEffect(() => {
    if (!getState().profileLanding.isFetchProfileLoading) dispatch(fetchProfileLandingItem());
    setAsked(true);
  }, [dispatch, getState]);

  if (isLoading || !hasAsked) return <ProfileShimmer />;
  const retry = () => dispatch(fetchProfileLandingItem());
  if (!message) return <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={retry} />;
  return <LoadFailed message={message} onRetry={retry} />;
}
