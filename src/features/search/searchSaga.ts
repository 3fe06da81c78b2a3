import { backgroundTask, on, type Worker } from '#/core/store';
import { markAllQuickCom } from '#/features/delivery/quickDelivery';
import { fetchTrending } from './searchApi';
import {
  fetchTopProducts,
  fetchTopProductsFailure,
  fetchTopProductsSuccess,
  type TopProductsRequest,
} from './searchSlice';

const loadTrending: Worker<TopProductsRequest> = async (request, { getState }) => {
  const page = await fetchTrending(request);
  const products = markAllQuickCom(page.products, getState());
  return fetchTopProductsSuccess({ ...page, products });
};

export const searchSaga = backgroundTask(
  on(fetchTopProducts, loadTrending, fetchTopProductsFailure, {
    query: (state) => state.search.topProductsQuery,
  }),
);
