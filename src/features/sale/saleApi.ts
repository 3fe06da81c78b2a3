/*
 * Binds the sale page's requests to their endpoints: the carousel and the offers load as tiles,
 * the feed as one page of a product rail.
 */
import { fetchTiles } from '#/features/home/homeApi';
import { fetchRailPage, type RailQuery } from '#/features/listing/listingApi';
import { apiEndPoints } from '#/net';

export const fetchSaleHeroCarousel = () => fetchTiles(apiEndPoints.saleHeroCarousel);

export const fetchSaleOffers = () => fetchTiles(apiEndPoints.trendingOffers);

export const fetchSaleFeed = (query: RailQuery) => fetchRailPage(apiEndPoints.trendingProduct, query);
