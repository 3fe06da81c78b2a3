import { backgroundTask, on, type Worker } from '#/core/store';
import { markAllQuickCom } from '#/features/delivery/quickDelivery';
import { fetchHomeBanners, fetchNewAndPopular } from './homeApi';
import {
  fetchHomeStaticBanners,
  fetchHomeStaticBannersFailure,
  fetchNewAndPopularList,
  fetchNewAndPopularListFailure,
  fetchNewAndPopularListSuccess,
  type NewAndPopularRequest,
  setHomeStaticBanners,
} from './homeSlice';

const loadNewAndPopular: Worker<NewAndPopularRequest> = async (query, { getState }) => {
  const page = await fetchNewAndPopular(query);
  const products = markAllQuickCom(page.products, getState());
  return fetchNewAndPopularListSuccess({ ...page, products });
};

export const homepageSaga = backgroundTask(
  on(
    fetchHomeStaticBanners,
    async () => setHomeStaticBanners(await fetchHomeBanners()),
    fetchHomeStaticBannersFailure,
  ),
  on(fetchNewAndPopularList, loadNewAndPopular, fetchNewAndPopularListFailure, {
    query: (state) => state.home.newAndPopularQuery,
  }),
);
