import { backgroundTask, type Worker } from '#/core/store';
import { onPage } from '#/core/store/paging';
import { fetchTrending } from './searchApi';
import {
  fetchTopProducts,
  fetchTopProductsFailure,
  fetchTopProductsSuccess,
  type TopProductsRequest,
} from './searchSlice';

const loadTrending: Worker<TopProductsRequest & { page: number }> = async (request) =>
  fetchTopProductsSuccess(await fetchTrending(request));

export const searchSaga = backgroundTask(
  onPage(fetchTopProducts, loadTrending, fetchTopProductsFailure, (state) => state.search.topProductsPaging),
);
