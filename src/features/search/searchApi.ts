import { fetchListPage, fetchRailPage, type RailQuery, toQuery } from '#/features/listing/listingApi';
import type { ListRequest } from '#/features/listing/listState';
import { apiEndPoints } from '#/net';

export const fetchTrending = (query: RailQuery) => fetchRailPage(apiEndPoints.topProducts, query);

/** Fetches one page of text search results, or of the listing that the query maps to. */
export function fetchSearchPage({ params, filters }: ListRequest) {
  // Quick delivery is filtered on the device; these endpoints have no such filter.
  const { quick_com: _, ...asked } = filters;
  const isText = params.category === 'search_type';
  const query = toQuery(asked, { Category: isText ? 'shopify_product_type' : 'product_type' });
  return fetchListPage(
    isText ? apiEndPoints.searchplp : apiEndPoints.plp,
    params.page,
    params.voice_search ? `voice_search=true&${query}` : query,
  );
}
