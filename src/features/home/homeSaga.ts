import { markQuickCom } from '#/core/delivery/quickDelivery';
import { backgroundTask, on, type Worker } from '#/core/store';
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
  const { global, home } = getState();
  const reach = home.homeStaticBanners.quick_com_info?.eligibleDistanceInKm;
  const products = page.products.map((product) => markQuickCom(product, global.location, reach));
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
