import { isEligibleForQuickCom } from '#/core/delivery/quickDelivery';
import { backgroundTask, on, type Worker } from '#/core/store';
import { fetchNewAndPopular } from './homeApi';
import {
  fetchNewAndPopularList,
  fetchNewAndPopularListFailure,
  fetchNewAndPopularListSuccess,
  type NewAndPopularRequest,
} from './homeSlice';

const loadNewAndPopular: Worker<NewAndPopularRequest> = async (query, { getState }) => {
  const page = await fetchNewAndPopular(query);
  const { global, home } = getState();
  const reach = home.homeStaticBanners.quick_com_info?.eligibleDistanceInKm;
  const products = page.products.map((product) => ({
    ...product,
    quick_com: isEligibleForQuickCom(product.variants, global.location, reach),
  }));
  return fetchNewAndPopularListSuccess({ ...page, products });
};

export const homepageSaga = backgroundTask(
  on(fetchNewAndPopularList, loadNewAndPopular, fetchNewAndPopularListFailure, {
    query: (state) => state.home.newAndPopularQuery,
  }),
);
