import { isAxiosError } from 'axios';
import { backgroundTask, on, type Worker } from '#/core/store';
import { quickReach } from '#/features/delivery/quickDelivery';
import * as pdp from './pdpSlice';
import * as api from './productApi';
import type { EmptySizeChart, ProductId, ProductRequest } from './types';

const loadDetails: Worker<pdp.ProductQuery> = async (query) =>
  pdp.fetchProductDetailsSuccess({
    data: await api.fetchDetails(query),
    refetch: query.refetch,
    productName: query.productName,
  });

/** Only an answer can say that there is no such product; a server in trouble says nothing. */
const noDetails = (query: pdp.ProductQuery, error: unknown) =>
  pdp.fetchProductDetailsFailure({
    ...query,
    isGone: !isAxiosError(error) || error.response?.status === 404,
  });

const loadSimilar: Worker<pdp.SimilarQuery> = async (query) =>
  pdp.fetchSimilarProductDetailsSuccess({ data: await api.fetchSimilar(query), productId: query.productId });

/** The place is read after the answer: the shopper may have moved in the meantime. */
const loadSizes: Worker<ProductId> = async (productId, { getState }) => {
  const data = await api.fetchSizes(productId);
  const state = getState();
  return pdp.fetchSizeInfoSuccess({
    data,
    productId,
    location: state.global.location,
    eligibleDistanceInKm: quickReach(state),
  });
};

const loadStores: Worker<pdp.InStoreQuery> = async ({ productId, ...query }) =>
  pdp.fetchInStoreSuccess({ ...(await api.findStores({ productId, ...query })), productId, query });

const noStores = ({ productId, ...query }: pdp.InStoreQuery, error: unknown) => {
  const said =
    isAxiosError<{ status?: { message?: string } }>(error) && error.response?.data?.status?.message;
  return pdp.fetchInStoreFailure({ productId, query, error: said || 'Failed' });
};

const loadLook: Worker<ProductId> = async (productId) =>
  pdp.fetchShopTheLookSuccess({ data: await api.fetchLook(productId), productId });
const loadStats: Worker<ProductId> = async (productId) =>
  pdp.fetchSocialStatsSuccess({ data: await api.fetchStats(productId), productId });
const loadReturns: Worker<void> = async () => pdp.fetchReturnDetailsSuccess(await api.fetchReturnPolicy());
const loadOffers: Worker<void> = async () => pdp.fetchOfferDetailsSuccess(await api.fetchOffers());
const loadChart: Worker<string> = async (key) =>
  pdp.fetchSizeChartSuccess({ key, value: await api.fetchSizeChart(key) });
const request: Worker<ProductRequest> = async (body) =>
  pdp.postProductRequestSuccess(await api.sendProductRequest(body));
const emptyChart: Worker<EmptySizeChart> = async (report) => {
  await api.reportEmptySizeChart(report);
  return pdp.postEmptySizeChartSuccess(report.product_id);
};

export const pdpSaga = backgroundTask(
  on(pdp.fetchProductDetails, loadDetails, noDetails),
  on(pdp.fetchSimilarProductDetails, loadSimilar, pdp.fetchSimilarProductDetailsFailure),
  on(pdp.fetchSocialStats, loadStats, pdp.fetchSocialStatsFailure),
  on(pdp.fetchReturnDetails, loadReturns, pdp.fetchReturnDetailsFailure),
  on(pdp.fetchOfferDetails, loadOffers, pdp.fetchOfferDetailsFailure),
  on(pdp.fetchSizeInfo, loadSizes, pdp.fetchSizeInfoFailure),
  on(pdp.fetchSizeChart, loadChart, pdp.fetchSizeChartFailure),
  on(pdp.postProductRequest, request, pdp.postProductRequestFailure),
  on(pdp.postEmptySizeChart, emptyChart, pdp.postEmptySizeChartFailure),
  on(pdp.fetchShopTheLook, loadLook, pdp.fetchShopTheLookFailure),
  on(pdp.fetchInStoreRequest, loadStores, noStores),
);
