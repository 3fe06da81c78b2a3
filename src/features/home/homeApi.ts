import { isIos } from '#/core/vocabulary';
import { fetchRailPage, type RailQuery } from '#/features/listing/listingApi';
import { adminApiBaseUrl, apiEndPoints, send } from '#/net';
import { recordsOf, required, stringsOf, withDefaults } from '#/net/shape';
import { appVersion } from '#/platform/deviceInfo';
import type { AppUpdate, HomeBanners, MessageBar, PromoTile, QuickDeliveryInfo } from './types';

const get = <Body>(url: string, baseUrl?: string) => send<Body>({ method: 'GET', url, baseUrl });

const shapeTiles = (tiles: PromoTile[]) =>
  recordsOf(tiles).map((tile) => withDefaults(tile, { type: '', filters: {} }));

const shapeQuickDelivery = (info: QuickDeliveryInfo): QuickDeliveryInfo => ({
  ...withDefaults(info, { start_time: '', end_time: '', banner_url: '', unavailable_banner_url: '' }),
  eligibleDistanceInKm: Number(info.eligibleDistanceInKm) || undefined,
  shipping_fee: [info.shipping_fee?.x, info.shipping_fee?.non_x].every(Number.isFinite)
    ? info.shipping_fee
    : undefined,
  description: stringsOf(info.description),
  unavailable_reason: stringsOf(info.unavailable_reason),
  info: stringsOf(info.info),
});

/** The response is a bare array, without `data`. */
export async function fetchTiles(url: string) {
  const tiles = await get<PromoTile[]>(url, adminApiBaseUrl);
  if (!Array.isArray(tiles)) throw new Error('malformed response: not an array');
  return shapeTiles(tiles);
}

export const fetchHeroCarouselData = (isPlusStore = false) =>
  fetchTiles(isPlusStore ? apiEndPoints.plusStoreHeroCarousel : apiEndPoints.heroCarousel);

export const fetchFeaturedCategories = (isPlusStore = false) =>
  fetchTiles(isPlusStore ? apiEndPoints.plusStoreFeaturedCategory : apiEndPoints.featuredCategories);

/** Resolves to undefined on failure: the feed works without a message bar. */
export const fetchMessageBarData = () =>
  get<{ data: MessageBar[] }>(apiEndPoints.messageBar, adminApiBaseUrl)
    .then(({ data }): MessageBar[] => recordsOf(data).map((bar) => ({ ...bar, promo: stringsOf(bar.promo) })))
    .catch(() => undefined);

export async function fetchHomeBanners(): Promise<HomeBanners> {
  const url = `${apiEndPoints.homeBanners}&app_version=${appVersion}`;
  const { data } = await get<{ data: HomeBanners }>(url, adminApiBaseUrl);
  const { top, bottom, quick_com_info: info } = required(data);
  return {
    top: shapeTiles(top),
    bottom: shapeTiles(bottom),
    quick_com_info: info ? shapeQuickDelivery(info) : null,
  };
}

/** Resolves to undefined on failure, so that an outage never shows the update prompt. */
export const fetchAppUpdateDetails = () =>
  get<{ data: { android?: AppUpdate; ios?: AppUpdate } }>(apiEndPoints.appUpdate)
    .then(({ data }) => (isIos ? data.ios : data.android))
    .catch(() => undefined);

export const fetchNewAndPopular = (query: RailQuery) => fetchRailPage(apiEndPoints.newAndPopular, query);
