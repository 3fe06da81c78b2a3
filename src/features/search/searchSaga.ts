import { backgroundTask, type Worker } from '#/core/store';
import { onPage } from '#/core/store/paging';
import { markAllQuickCom } from '#/features/delivery/quickDelivery';
import { fetchTrending } from './searchApi';
import {
  fetchTopProducts,
  fetchTopProductsFailure,
  fetchTopProductsSuccess,
  type TopProductsRequest,
} from './searchSlice';

const loadTrending: Worker<TopProductsRequest & { page: number }> = async (request, { getState }) => {
  const page = await fetchTrending(request);
  const products = markAllQuickCom(page.products, getState());
  return fetchTopProductsSuccess({ ...page, products });
};

export const searchSaga = backgroundTask(
  onPage(fetchTopProducts, loadTrending, fetchTopProductsFailure, (state) => state.search.topProductsPaging),
);
