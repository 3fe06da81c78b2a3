import { isIos } from '#/core/vocabulary';
import type { ListingResponse } from '#/features/listing/types';
import { adminApiBaseUrl, apiEndPoints, send } from '#/net';
import { appVersion } from '#/platform/deviceInfo';
import type { AppUpdate, HomeBanners, MessageBar, PromoTile } from './types';

const get = <Body>(url: string, baseUrl?: string) => send<Body>({ method: 'GET', url, baseUrl });

/** Tiles come as a bare list. */
export async function fetchTiles(url: string) {
  const tiles = await get<PromoTile[]>(url, adminApiBaseUrl);
  if (!Array.isArray(tiles)) throw new Error('the answer is no list');
  return tiles;
}

export const fetchHeroCarouselData = (isPlusStore = false) =>
  fetchTiles(isPlusStore ? apiEndPoints.plusStoreHeroCarousel : apiEndPoints.heroCarousel);

export const fetchFeaturedCategories = (isPlusStore = false) =>
  fetchTiles(isPlusStore ? apiEndPoints.plusStoreFeaturedCategory : apiEndPoints.featuredCategories);

/** The feed does without a message bar: a failure gives nothing. */
export const fetchMessageBarData = () =>
  get<{ data: MessageBar[] }>(apiEndPoints.messageBar, adminApiBaseUrl).then(
    ({ data }) => data,
    () => undefined,
  );

export const fetchHomeBanners = () =>
  get<{ data: HomeBanners }>(`${apiEndPoints.homeBanners}&app_version=${appVersion}`, adminApiBaseUrl).then(
    ({ data }) => data,
  );

/** Nobody is asked to update because this failed. */
export const fetchAppUpdateDetails = () =>
  get<{ data: { android?: AppUpdate; ios?: AppUpdate } }>(apiEndPoints.appUpdate).then(
    ({ data }) => (isIos ? data.ios : data.android),
    () => undefined,
  );

export type NewAndPopularQuery = {
  page: number;
  limit: number;
  shopify_product_type?: string;
  isPlusStore?: boolean;
};

export function fetchNewAndPopular({ page, limit, shopify_product_type, isPlusStore }: NewAndPopularQuery) {
  const type = shopify_product_type ? `&${new URLSearchParams({ shopify_product_type })}` : '';
  const style = isPlusStore ? '&style=Quelto Plus' : '';
  return get<{ data: ListingResponse }>(
    `${apiEndPoints.newAndPopular}?page=${page}&limit=${limit}${type}${style}`,
  ).then(({ data }) => data);
}
