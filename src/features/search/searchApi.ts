import { fetchListPage, toQuery } from '#/features/listing/listingApi';
import type { ListRequest } from '#/features/listing/listState';
import type { ListingResponse } from '#/features/listing/types';
import { shapeListing } from '#/features/product/productShape';
import { apiEndPoints, send } from '#/net';
import type { TopProductsRequest } from './searchSlice';

export function fetchTrending({
  page,
  limit,
  shopify_product_type,
  isPlusStore,
}: TopProductsRequest & { page: number }) {
  const type = shopify_product_type ? `&${new URLSearchParams({ shopify_product_type })}` : '';
  const style = isPlusStore ? '&style=Quelto Plus' : '';
  return send<{ data: ListingResponse }>({
    method: 'GET',
    url: `${apiEndPoints.topProducts}?page=${page}&limit=${limit}${type}${style}`,
  }).then(({ data }) => shapeListing(data));
}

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
