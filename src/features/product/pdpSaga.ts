import { isAxiosError } from 'axios';
import { backgroundTask, on, type Worker } from '#/core/store';
import { onPage } from '#/core/store/paging';
import { quickReach } from '#/features/delivery/quickDelivery';
import { statusOf } from '#/net';
import * as pdp from './pdpSlice';
import * as api from './productApi';
import type { EmptySizeChart, ProductId, ProductRequest } from './types';

const productDetailsSaga: Worker<pdp.ProductQuery> = async (query) =>
  pdp.fetchProductDetailsSuccess({
    data: await api.fetchDetails(query),
    refetch: query.refetch,
    productName: query.productName,
  });

/** Only these mean that there is no such product; any other failure can be retried. */
const goneStatuses: unknown[] = [404, 410];

const noDetails = (query: pdp.ProductQuery, error: unknown) =>
  pdp.fetchProductDetailsFailure({
    ...query,
    isGone: error instanceof api.NoProduct || goneStatuses.includes(statusOf(error)),
  });

const similarProductsSaga: Worker<pdp.SimilarQuery & { page: number }> = async (query) =>
  pdp.fetchSimilarProductDetailsSuccess({ data: await api.fetchSimilar(query), productId: query.productId });

/** The place is read after the response: the shopper may have moved in the meantime. */
const SizeInfoSaga: Worker<ProductId> = async (productId, { getState }) => {
  const data = await api.fetchSizes(productId);
  const state = getState();
  return pdp.fetchSizeInfoSuccess({
    data,
    productId,
    location: state.global.location,
    eligibleDistanceInKm: quickReach(state),
  });
};

const InStoreSaga: Worker<pdp.InStoreQuery> = async (query) =>
  pdp.fetchInStoreSuccess({ ...(await api.findStores(query)), productId: query.productId });

const noStores = ({ productId }: pdp.InStoreQuery, error: unknown) => {
  const said =
    isAxiosError<{ status?: { message?: string } }>(error) && error.response?.data?.status?.message;
  return pdp.fetchInStoreFailure({ productId, error: said || 'Failed' });
};

const ShopTheLookSaga: Worker<ProductId> = async (productId) =>
  pdp.fetchShopTheLookSuccess({ data: await api.fetchLook(productId), productId });
const socialStatsSaga: Worker<ProductId> = async (productId) =>
  pdp.fetchSocialStatsSuccess({ data: await api.fetchStats(productId), productId });
const ReturnsPolicySaga: Worker<void> = async () =>
  pdp.fetchReturnDetailsSuccess(await api.fetchReturnPolicy());
const loadOffers: Worker<void> = async () => pdp.fetchOfferDetailsSuccess(await api.fetchOffers());
const SizeChartSaga: Worker<string> = async (key) =>
  pdp.fetchSizeChartSuccess({ key, value: await api.fetchSizeChart(key) });
const PostProductRequestSaga: Worker<ProductRequest> = async (body) =>
  pdp.postProductRequestSuccess(await api.sendProductRequest(body));
const PostEmptySizeChartSaga: Worker<EmptySizeChart> = async (report) => {
  await api.reportEmptySizeChart(report);
  return pdp.postEmptySizeChartSuccess(report.product_id);
};

export const pdpSaga = backgroundTask(
  on(pdp.fetchProductDetails, productDetailsSaga, noDetails),
  onPage(
    pdp.fetchSimilarProductDetails,
    similarProductsSaga,
    pdp.fetchSimilarProductDetailsFailure,
    (state, { productId }) => state.pdp.similarProductsPaging[productId],
    ({ productId }) => productId,
  ),
  on(pdp.fetchSocialStats, socialStatsSaga, pdp.fetchSocialStatsFailure),
  on(pdp.fetchReturnDetails, ReturnsPolicySaga, pdp.fetchReturnDetailsFailure),
  on(pdp.fetchOfferDetails, loadOffers, pdp.fetchOfferDetailsFailure),
  on(pdp.fetchSizeInfo, SizeInfoSaga, pdp.fetchSizeInfoFailure),
  on(pdp.fetchSizeChart, SizeChartSaga, pdp.fetchSizeChartFailure),
  on(pdp.postProductRequest, PostProductRequestSaga, pdp.postProductRequestFailure),
  on(pdp.postEmptySizeChart, PostEmptySizeChartSaga, pdp.postEmptySizeChartFailure),
  on(pdp.fetchShopTheLook, ShopTheLookSaga, pdp.fetchShopTheLookFailure),
  on(pdp.fetchInStoreRequest, InStoreSaga, noStores, {
    query: (state, { productId }) => state.pdp.inStoreByProductId[productId]?.lastQuery,
  }),
);
