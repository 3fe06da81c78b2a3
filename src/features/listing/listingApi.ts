/*
 * Turns listing, rail, chip, filter and photo requests into backend calls and shapes or filters
 * the answers before they are returned. Listing and filter requests first translate sheet titles
 * into parameter names; photo search uploads a file to a different base URL.
 */
import { shapeListing } from '#/features/product/productShape';
import { apiBaseVisenzeUrl, apiEndPoints, send, sendFile, visenzeKeys } from '#/net';
import { recordsOf, required } from '#/net/shape';
import type { FiltersRequest } from './filtersState';
import type { ListRequest, PhotoAnswer, PhotoRequest } from './listState';
import type { FiltersAnswer, ListingChip, ListingFilters, ListingResponse } from './types';

/** Products per request, whatever `limit` the screen passes. */
export const pageSize = 100;
/** Query parameter names of the filter groups that have another title in the sheet. */
export const wireNames: Record<string, string> = {
  Category: 'product_type',
  'Customer Review': 'avg_rating',
};

/** Builds the query string. When two filters map to one parameter, the later value wins. */
export function toQuery(filters: ListingFilters, names: Record<string, string | undefined> = {}): string {
  // Setting an existing key in a `Map` replaces the value but keeps the key's place, so each
  // parameter is sent once.
  const pairs = new Map<string, string>();
  // Everything becomes text, even `undefined`, so callers should leave out a filter that isn't
  // set.
  for (const [name, value] of Object.entries(filters)) pairs.set(names[name] ?? name, String(value));
  return new URLSearchParams([...pairs]).toString();
}

/**
 * `page` and `limit` are set here and should not appear in `query` as well.
 */
export const fetchListPage = (path: string, page: number, query: string, limit = pageSize) =>
  send<{ data: ListingResponse }>({
    method: 'GET',
    url: `${path}?page=${page}&limit=${limit}&${query}`,
  }).then(({ data }) => shapeListing(data));

export type RailQuery = {
  page: number;
  limit: number;
  /** Empty for all. */
  shopify_product_type?: string;
  isPlusStore?: boolean;
};

/** One page of a rail of products, such as the trending ones. */
export function fetchRailPage(path: string, { page, limit, shopify_product_type, isPlusStore }: RailQuery) {
  // An empty type is falsy, so the parameter is left out instead of being sent empty.
  const type = shopify_product_type ? `&${new URLSearchParams({ shopify_product_type })}` : '';
  const style = isPlusStore ? '&style=Quelto Plus' : '';
  return send<{ data: ListingResponse }>({
    method: 'GET',
    url: `${path}?page=${page}&limit=${limit}${type}${style}`,
  }).then(({ data }) => shapeListing(data));
}

export const fetchListing = ({ params, filters }: ListRequest) =>
  fetchListPage(apiEndPoints.plp, params.page, toQuery(filters, wireNames));

/**
 * No names are translated here, so filters go out under their own keys. Chips without a text label
 * are dropped.
 */
export const fetchChips = (filters: ListingFilters) =>
  send<{ data: ListingChip[] }>({
    method: 'GET',
    url: `${apiEndPoints.plpChips}?${toQuery(filters)}`,
  }).then(({ data }) => recordsOf(data).filter((chip) => typeof chip.attribute_label === 'string'));

export async function fetchFilters({ params, filters }: FiltersRequest): Promise<FiltersAnswer> {
  const isSearch = params.category === 'search_type';
  const path = isSearch ? apiEndPoints.searchFilters : apiEndPoints.filters;
  // The later key overrides the spread one: a search sends `Category` as `shopify_product_type`,
  // while `Customer Review` remains `avg_rating`.
  const names = isSearch ? { ...wireNames, Category: 'shopify_product_type' } : wireNames;
  const { data, summary } = await send<FiltersAnswer>({
    method: 'GET',
    url: `${path}?${toQuery(filters, names)}`,
  });
  const groups = Object.entries(required(data)).map(([name, values]) => [name, recordsOf(values)]);
  return { data: Object.fromEntries(groups), summary: required(summary, 'overall_product_count') };
}

/**
 * The file name is what follows the last slash, as in `photos/a.jpg` to `a.jpg`. Without a slash
 * `lastIndexOf` gives -1, so the slice starts at 0 and keeps the whole text.
 */
export async function searchByPhoto({ page, limit, im_url: uri }: PhotoRequest) {
  const { app_key, placement_id } = visenzeKeys;
  // On the web a photo is a data URL without a file name.
  const name = uri.startsWith('data:') ? 'photo.jpg' : uri.slice(uri.lastIndexOf('/') + 1);
  const response = await sendFile<PhotoAnswer>({
    method: 'POST',
    baseUrl: apiBaseVisenzeUrl,
    url: `?app_key=${app_key}&placement_id=${placement_id}&page=${page}&limit=${limit}`,
    params: { uri, name, type: 'image/jpeg' },
  });
  const { result, total } = required(response, 'total');
  // Matches without a price are dropped but `total` is passed on unchanged, so the list can stay
  // shorter than `total`.
  return { result: recordsOf(result).filter((match) => match.data?.price), total };
}
