import { getRemoteConfigData } from '#/core/remoteConfig';
import type { AppDispatch } from '#/core/store';
import { parseJSON } from '#/core/utils';
import { setBannersData } from './plpSlice';
import type { ListingBanner } from './types';

/** Reads which listings have a banner, by the listing's value. */
export function getPLPBanners(dispatch: AppDispatch) {
  const banners = parseJSON<Record<string, ListingBanner>>(getRemoteConfigData('PLPBanners'));
  dispatch(setBannersData(banners));
  return banners;
}
