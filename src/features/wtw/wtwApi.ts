import { fetchTiles } from '#/features/home/homeApi';
import type { ListingResponse } from '#/features/listing/types';
import { shapeListing } from '#/features/product/productShape';
import type { SaleInfo } from '#/features/sale/types';
import { adminApiBaseUrl, apiBaseUrl, apiEndPoints, send } from '#/net';
import { orDefault, recordsOf, required, stringsOf } from '#/net/shape';
import type { LaunchingSoonOffer } from './types';
import type { ProductsRequest } from './wtwSlice';

export type PageRequest = ProductsRequest & { page: number };

const getData = <Data>(url: string, baseUrl: string) =>
  send<{ data: Data }>({ method: 'GET', url, baseUrl }).then(({ data }) => data);

const getListing = (url: string, baseUrl: string) =>
  getData<ListingResponse>(url, baseUrl).then(shapeListing);

/** The endpoints differ in the name of the product type parameter. */
function queryOf({ page, limit, shopify_product_type: type }: PageRequest, typeName: string) {
  return `?page=${page}&limit=${limit}${type ? `&${new URLSearchParams({ [typeName]: type })}` : ''}`;
}

export function fetchNewFeed(request: PageRequest, isPlusStore: boolean) {
  const style = isPlusStore ? '&style=Quelto Plus' : '';
  const query = queryOf(request, 'shopify_product_type') + style;
  return getListing(apiEndPoints.newArrivals + query, apiBaseUrl);
}

export const fetchNewArrivalsCarousel = () => fetchTiles(apiEndPoints.newArrivalsCarousel);

export const fetchDropProducts = (request: PageRequest) =>
  getListing(apiEndPoints.launchingSoon + queryOf(request, 'product_type'), adminApiBaseUrl);

export const fetchDropSimilar = (request: PageRequest) =>
  getListing(apiEndPoints.launchingSoonSimilar + queryOf(request, 'product_type'), adminApiBaseUrl);

const shapeSale = ({ plp_sale_strip_data: strip, ...sale }: SaleInfo): SaleInfo => ({
  ...sale,
  sale_products: orDefault(sale.sale_products, []),
  sale_x_offer_tags: stringsOf(sale.sale_x_offer_tags),
  sale_non_x_offer_tags: stringsOf(sale.sale_non_x_offer_tags),
  plp_sale_strip_data: strip && { x: stringsOf(strip.x), nonX: stringsOf(strip.nonX) },
});

export async function fetchDropOffer(): Promise<LaunchingSoonOffer> {
  const offer = required(
    await getData<LaunchingSoonOffer>(apiEndPoints.launchingSoonOffers, adminApiBaseUrl),
  );
  // Prices depend on this response, so `{}` must not read as "no drop and no sale".
  if (offer.sku_list === undefined) throw new Error('malformed response: no sku_list');
  const { sku_list, offer_details: details, saleInfo } = offer;
  return {
    sku_list: recordsOf(sku_list),
    offer_details: details && { ...details, tags: stringsOf(details.tags) },
    saleInfo: saleInfo && shapeSale(saleInfo),
  };
}
