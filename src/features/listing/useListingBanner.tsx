/*
 * Picks the banner for a listing's value from the `plp` slice, and has the configured banners read
 * once if the slice holds none yet.
 */
import { useEffect } from 'react';
import { useAppSelector, useAppStore } from '#/core/store';
import { isIos } from '#/core/vocabulary';
import { PLPBanner } from './components/PLPBanner/PLPBanner';
import { getPLPBanners } from './getPLPBanners';
import type { ListingControls } from './useListing';

/** The listing's configured banner; iOS only. */
export function useListingBanner({ listing, isFocused }: ListingControls, headerTitle = '') {
  const { dispatch, getState } = useAppStore();
  // Undefined while the banners are unread or when this value has none; the hook then returns
  // nothing to draw.
  const banner = useAppSelector((state) => state.plp.bannersData?.[listing.value ?? '']);
  useEffect(() => {
    if (isIos && !getState().plp.bannersData) getPLPBanners(dispatch);
  }, [dispatch, getState]);
  return (
    banner && (
      <PLPBanner banner={banner} headerTitle={headerTitle} prioritizeBannerHeader isInViewport={isFocused} />
    )
  );
}
