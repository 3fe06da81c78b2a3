import { fetchTiles } from '#/features/home/homeApi';
import type { ListingResponse } from '#/features/listing/types';
import { adminApiBaseUrl, apiBaseUrl, apiEndPoints, send } from '#/net';
import type { LaunchingSoonOffer } from './types';
import type { ProductsRequest } from './wtwSlice';

const getData = <Data>(url: string, baseUrl: string) =>
  send<{ data: Data }>({ method: 'GET', url, baseUrl }).then(({ data }) => data);

/** The services know the product type by more than one name. */
function queryOf({ page, limit, shopify_product_type: type }: ProductsRequest, typeName: string) {
  return `?page=${page}&limit=${limit}${type ? `&${new URLSearchParams({ [typeName]: type })}` : ''}`;
}

export function fetchNewFeed(request: ProductsRequest, isPlusStore: boolean) {
  const style = isPlusStore ? '&style=Quelto Plus' : '';
  const query = queryOf(request, 'shopify_product_type') + style;
  return getData<ListingResponse>(apiEndPoints.newArrivals + query, apiBaseUrl);
}

export const fetchNewArrivalsCarousel = () => fetchTiles(apiEndPoints.newArrivalsCarousel);

export const fetchDropProducts = (request: ProductsRequest) =>
  getData<ListingResponse>(apiEndPoints.launchingSoon + queryOf(request, 'product_type'), adminApiBaseUrl);

export const fetchDropSimilar = (request: ProductsRequest) =>
  getData<ListingResponse>(
    apiEndPoints.launchingSoonSimilar + queryOf(request, 'product_type'),
    adminApiBaseUrl,
  );

export const fetchDropOffer = () =>
  getData<LaunchingSoonOffer>(apiEndPoints.launchingSoonOffers, adminApiBaseUrl);
