import { backgroundTask, on, type Worker } from '#/core/store';
import { onPage } from '#/core/store/paging';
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

const loadNewAndPopular: Worker<NewAndPopularRequest & { page: number }> = async (query) =>
  fetchNewAndPopularListSuccess(await fetchNewAndPopular(query));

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
