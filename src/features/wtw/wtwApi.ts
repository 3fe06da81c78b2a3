/*
 * Requests the new arrivals, the drop and its offer, and brings the responses into the shape the
 * slice expects. Product pages share one path through `getDropPage` and `shapeListing`, while the
 * offer is checked and its lists are normalised here. Nothing is caught, so a failed request or a
 * malformed offer rejects and is left to the caller.
 */
import { fetchTiles } from '#/features/home/homeApi';
import { fetchRailPage, type RailQuery } from '#/features/listing/listingApi';
import type { ListingResponse } from '#/features/listing/types';
import { shapeListing } from '#/features/product/productShape';
import type { SaleInfo } from '#/features/sale/types';
import { adminApiBaseUrl, apiEndPoints, send } from '#/net';
import { orDefault, recordsOf, required, stringsOf } from '#/net/shape';
import type { LaunchingSoonOffer } from './types';
import type { ProductsRequest } from './wtwSlice';

export type PageRequest = ProductsRequest & { page: number };

const getData = <Data>(url: string) =>
  send<{ data: Data }>({ method: 'GET', url, baseUrl: adminApiBaseUrl }).then(({ data }) => data);

function getDropPage(path: string, { page, limit, shopify_product_type: product_type }: PageRequest) {
  // With "T-Shirts" this gives `&product_type=T-Shirts`; an empty or absent type adds no
  // parameter, which asks for all types.
  const type = product_type ? `&${new URLSearchParams({ product_type })}` : '';
  return getData<ListingResponse>(`${path}?page=${page}&limit=${limit}${type}`).then(shapeListing);
}

export const fetchNewFeed = (query: RailQuery) => fetchRailPage(apiEndPoints.newArrivals, query);

export const fetchNewArrivalsCarousel = () => fetchTiles(apiEndPoints.newArrivalsCarousel);

export const fetchDropProducts = (request: PageRequest) => getDropPage(apiEndPoints.launchingSoon, request);

export const fetchDropSimilar = (request: PageRequest) =>
  getDropPage(apiEndPoints.launchingSoonSimilar, request);

/**
 * Turns the tag fields into lists, so that readers need not check each one. A missing strip stays
 * missing instead of becoming an empty one.
 */
const shapeSale = ({ plp_sale_strip_data: strip, ...sale }: SaleInfo): SaleInfo => ({
  ...sale,
  sale_products: orDefault(sale.sale_products, []),
  sale_x_offer_tags: stringsOf(sale.sale_x_offer_tags),
  sale_non_x_offer_tags: stringsOf(sale.sale_non_x_offer_tags),
  plp_sale_strip_data: strip && { x: stringsOf(strip.x), nonX: stringsOf(strip.nonX) },
});

export async function fetchDropOffer(): Promise<LaunchingSoonOffer> {
  const offer = required(await getData<LaunchingSoonOffer>(apiEndPoints.launchingSoonOffers));
  // Prices depend on this response, so `{}` must not read as "no drop and no sale".
  if (offer.sku_list === undefined) throw new Error('malformed response: no sku_list');
  // Only an absent `sku_list` is an error. `offer_details` and `saleInfo` may be empty and are
  // then passed on as they are, which does mean that there is no drop or no sale.
  const { sku_list, offer_details: details, saleInfo } = offer;
  return {
    sku_list: recordsOf(sku_list),
    offer_details: details && { ...details, tags: stringsOf(details.tags) },
    saleInfo: saleInfo && shapeSale(saleInfo),
  };
}
