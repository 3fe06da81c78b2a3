import { apiBaseVisenzeUrl, apiEndPoints, send, sendFile, visenzeKeys } from '#/net';
import type { ListRequest, PhotoAnswer, PhotoRequest } from './listState';
import type { FiltersRequest } from './plpSlice';
import type { FiltersAnswer, ListingChip, ListingFilters, ListingResponse } from './types';

/** Products in one page, whatever the screen counts in. */
const pageSize = 100;
/** The names under which the services know what the filter sheet calls otherwise. */
const wireNames: Record<string, string> = { Category: 'product_type', 'Customer Review': 'avg_rating' };

/** A query as the services read it. Of two values under one wire name the later stands, in the place of the first. */
export function toQuery(filters: ListingFilters, names: Record<string, string | undefined> = {}): string {
  const pairs = new Map<string, string>();
  for (const [name, value] of Object.entries(filters)) pairs.set(names[name] ?? name, String(value));
  return new URLSearchParams([...pairs]).toString();
}

/** One page of a list at any of the services' addresses for it. */
export const fetchListPage = (path: string, page: number, query: string) =>
  send<{ data: ListingResponse }>({
    method: 'GET',
    url: `${path}?page=${page}&limit=${pageSize}&${query}`,
  }).then(({ data }) => data);

export const fetchListing = ({ params, filters }: ListRequest) =>
  fetchListPage(apiEndPoints.plp, params.page, toQuery(filters, wireNames));

export const fetchChips = (filters: ListingFilters) =>
  send<{ data: ListingChip[] }>({
    method: 'GET',
    url: `${apiEndPoints.plpChips}?${toQuery(filters)}`,
  }).then(({ data }) => data);

export function fetchFilters({ params, filters }: FiltersRequest) {
  const isSearch = params.category === 'search_type';
  const path = isSearch ? apiEndPoints.searchFilters : apiEndPoints.filters;
  const names = isSearch ? { ...wireNames, Category: 'shopify_product_type' } : wireNames;
  return send<FiltersAnswer>({ method: 'GET', url: `${path}?${toQuery(filters, names)}` });
}

/** What looks like the photo. */
export function searchByPhoto({ page, limit, im_url: uri }: PhotoRequest) {
  const { app_key, placement_id } = visenzeKeys;
  // A browser's photo has no file name, and its address is the photo itself.
  const name = uri.startsWith('data:') ? 'photo.jpg' : uri.slice(uri.lastIndexOf('/') + 1);
  return sendFile<PhotoAnswer>({
    method: 'POST',
    baseUrl: apiBaseVisenzeUrl,
    url: `?app_key=${app_key}&placement_id=${placement_id}&page=${page}&limit=${limit}`,
    params: { uri, name, type: 'image/jpeg' },
  });
}
