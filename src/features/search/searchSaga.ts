import { markQuickCom } from '#/core/delivery/quickDelivery';
import { backgroundTask, on, type Worker } from '#/core/store';
import { fetchTrending } from './searchApi';
import {
  fetchTopProducts,
  fetchTopProductsFailure,
  fetchTopProductsSuccess,
  type TopProductsRequest,
} from './searchSlice';

const loadTrending: Worker<TopProductsRequest> = async (request, { getState }) => {
  const page = await fetchTrending(request);
  const { global, home } = getState();
  const reach = home.homeStaticBanners.quick_com_info?.eligibleDistanceInKm;
  const products = page.products.map((product) => markQuickCom(product, global.location, reach));
  return fetchTopProductsSuccess({ ...page, products });
};

export const searchSaga = backgroundTask(
  on(fetchTopProducts, loadTrending, fetchTopProductsFailure, {
    query: (state) => state.search.topProductsQuery,
  }),
);
