import { isAxiosError } from 'axios';
import { quickReach } from '#/core/delivery/quickDelivery';
import { backgroundTask, on, type Worker } from '#/core/store';
import * as pdp from './pdpSlice';
import * as api from './productApi';
import { type EmptySizeChart, type ProductId, type ProductRequest } from './types';

const details: Worker<pdp.ProductQuery> = async (query) =>
  pdp.fetchProductDetailsSuccess({
    data: await api.loadDetails(query),
    refetch: query.refetch,
    productName: query.productName,
  });

/** Only an answer can say that there is no such product; a server in trouble says nothing. */
const noDetails = (query: pdp.ProductQuery, error: unknown) =>
  pdp.fetchProductDetailsFailure({
    ...query,
    isGone: !isAxiosError(error) || error.response?.status === 404,
  });

const similar: Worker<pdp.SimilarQuery> = async (query) =>
  pdp.fetchSimilarProductDetailsSuccess({ data: await api.loadSimilar(query), productId: query.productId });

/** The place is read after the answer: the shopper may have moved in the meantime. */
const sizes: Worker<ProductId> = async (productId, { getState }) => {
  const data = await api.loadSizes(productId);
  const state = getState();
  return pdp.fetchSizeInfoSuccess({
    data,
    productId,
    location: state.global.location,
    eligibleDistanceInKm: quickReach(state),
  });
};

const stores: Worker<pdp.InStoreQuery> = async ({ productId, ...query }) =>
  pdp.fetchInStoreSuccess({ ...(await api.findStores({ productId, ...query })), productId, query });

const noStores = ({ productId, ...query }: pdp.InStoreQuery, error: unknown) => {
  const said =
    isAxiosError<{ status?: { message?: string } }>(error) && error.response?.data?.status?.message;
  return pdp.fetchInStoreFailure({ productId, query, error: said || 'Failed' });
};

const look: Worker<ProductId> = async (productId) =>
  pdp.fetchShopTheLookSuccess({ data: await api.loadLook(productId), productId });
const stats: Worker<ProductId> = async (productId) =>
  pdp.fetchSocialStatsSuccess({ data: await api.loadStats(productId), productId });
const returns: Worker<void> = async () => pdp.fetchReturnDetailsSuccess(await api.loadReturnPolicy());
const offers: Worker<void> = async () => pdp.fetchOfferDetailsSuccess(await api.loadOffers());
const chart: Worker<string> = async (key) =>
  pdp.fetchSizeChartSuccess({ key, value: await api.loadSizeChart(key) });
const request: Worker<ProductRequest> = async (body) =>
  pdp.postProductRequestSuccess(await api.sendProductRequest(body));
const emptyChart: Worker<EmptySizeChart> = async (report) => {
  await api.reportEmptySizeChart(report);
  return pdp.postEmptySizeChartSuccess(report.product_id);
};

export const pdpSaga = backgroundTask(
  on(pdp.fetchProductDetails, details, noDetails),
  on(pdp.fetchSimilarProductDetails, similar, pdp.fetchSimilarProductDetailsFailure),
  on(pdp.fetchSocialStats, stats, pdp.fetchSocialStatsFailure),
  on(pdp.fetchReturnDetails, returns, pdp.fetchReturnDetailsFailure),
  on(pdp.fetchOfferDetails, offers, pdp.fetchOfferDetailsFailure),
  on(pdp.fetchSizeInfo, sizes, pdp.fetchSizeInfoFailure),
  on(pdp.fetchSizeChart, chart, pdp.fetchSizeChartFailure),
  on(pdp.postProductRequest, request, pdp.postProductRequestFailure),
  on(pdp.postEmptySizeChart, emptyChart, pdp.postEmptySizeChartFailure),
  on(pdp.fetchShopTheLook, look, pdp.fetchShopTheLookFailure),
  on(pdp.fetchInStoreRequest, stores, noStores),
);
