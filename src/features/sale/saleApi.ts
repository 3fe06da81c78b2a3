import { fetchTiles } from '#/features/home/homeApi';
import type { ListingResponse } from '#/features/listing/types';
import { shapeListing } from '#/features/product/productShape';
import { apiEndPoints, send } from '#/net';
import type { TrendingRequest } from './SaleHomeSlice';

export const fetchSaleHeroCarousel = () => fetchTiles(apiEndPoints.saleHeroCarousel);

export const fetchSaleOffers = () => fetchTiles(apiEndPoints.trendingOffers);

export async function fetchSaleFeed({
  page,
  limit,
  shopify_product_type,
}: TrendingRequest & { page: number }) {
  const type = shopify_product_type ? `&${new URLSearchParams({ shopify_product_type })}` : '';
  const url = `${apiEndPoints.trendingProduct}?page=${page}&limit=${limit}${type}`;
  const { data } = await send<{ data: ListingResponse }>({ method: 'GET', url });
  return shapeListing(data);
}
