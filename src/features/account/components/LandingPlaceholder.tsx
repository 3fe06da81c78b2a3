import { useEffect, useState } from 'react';
import { useAppSelector, useAppStore } from '#/core/store';
import { LoadFailed } from '#/ui';
import { fetchProfileLandingItem } from '../profileSlice';
import { ProfileShimmer } from './profile/ProfileShimmers';

/** Stands in for a list of the landing record while it is empty: requests the record once, then offers a retry. */
export function LandingPlaceholder({ message }: { message: string }) {
  const { dispatch, getState } = useAppStore();
  const isLoading = useAppSelector((state) => state.profileLanding.isFetchProfileLoading);
  const [hasAsked, setAsked] = useState(false);

  useEffect(() => {
    if (!getState().profileLanding.isFetchProfileLoading) dispatch(fetchProfileLandingItem());
    setAsked(true);
  }, [dispatch, getState]);

  if (isLoading || !hasAsked) return <ProfileShimmer />;
  return <LoadFailed message={message} onRetry={() => dispatch(fetchProfileLandingItem())} />;
}
