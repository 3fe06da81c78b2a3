import { backgroundTask, on, type Worker } from '#/core/store';
import { onPage } from '#/core/store/paging';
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

const loadNewAndPopular: Worker<NewAndPopularRequest & { page: number }> = async (query, { getState }) => {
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
  onPage(
    fetchNewAndPopularList,
    loadNewAndPopular,
    fetchNewAndPopularListFailure,
    (state) => state.home.newAndPopularPaging,
  ),
);
