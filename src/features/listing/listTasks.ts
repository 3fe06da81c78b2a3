import { on, type RootState, type Worker } from '#/core/store';
import { globalPageLimit } from '#/core/vocabulary';
import { markAllQuickCom } from '#/features/delivery/quickDelivery';
import type { FiltersActions, NumberedRequest } from './filtersState';
import { fetchChips, fetchFilters, searchByPhoto } from './listingApi';
import type { ListActions, ListRequest, ListState, PhotoRequest } from './listState';
import type { ListingFilters, ListingResponse } from './types';

/** Minimum number of products to collect before a list filtered by delivery time is shown. */
export const TARGET_PRODUCT_COUNT = 10;

type ListSource = {
  actions: ListActions;
  /** The slice that these actions fill. */
  read: (state: RootState) => ListState;
  fetchPage: (request: ListRequest) => Promise<ListingResponse>;
};

/** The request handlers that all listings share. */
export function listTasks({ actions, read, fetchPage }: ListSource) {
  const ofThisList = { query: (state: RootState) => read(state).listQuery };

  /**
   * The backend cannot filter by quick delivery, so it is filtered here. When a page has too few matches, the next
   * one is requested before anything is shown.
   */
  const productListSaga: Worker<ListRequest> = async (request, { getState }) => {
    const response = await fetchPage(request);
    const state = getState();
    const { location } = state.global;
    const { tempQuickComProducts: found, productListCount } = read(state);

    const isPicky = typeof request.filters.quick_com === 'boolean';
    const marked = markAllQuickCom(response.products, state);
    const kept = isPicky
      ? marked.filter((product) => product.quick_com === request.filters.quick_com)
      : marked;
    const count = productListCount + marked.length;
    // An empty page is the end, whatever the total says. Without a position no page holds a quick delivery.
    const isEnd = !marked.length || (request.filters.quick_com === true && !location);
    const total_count = isEnd ? count : response.total_count;

    if (isPicky && location && count < total_count && found.length + kept.length < TARGET_PRODUCT_COUNT) {
      return actions.setTempQuickComProducts({ products: kept, count, request });
    }
    const products = [...found, ...kept];
    return actions.fetchProductListSuccess({ ...response, products, total_count, productListCount: count });
  };

  const continueSearch: Worker<{ request: ListRequest }> = async ({ request }, { getState }) =>
    actions.fetchProductList({
      ...request,
      refetch: false,
      params: { ...request.params, page: read(getState()).pageCount, limit: globalPageLimit },
    });

  const imageSearchProductListSaga: Worker<PhotoRequest> = async (request) =>
    actions.fetchImageSearchProductListSuccess(await searchByPhoto(request));

  // biome-ignore lint/correctness/noComponentHookFactories: a worker, not a component
  const PLPChipsSaga: Worker<ListingFilters> = async (query) =>
    actions.fetchPLPChipsDataSuccess(await fetchChips(query));

  return [
    on(actions.fetchProductList, productListSaga, actions.fetchProductListFailure, ofThisList),
    on(actions.setTempQuickComProducts, continueSearch, actions.fetchProductListFailure, ofThisList),
    on(
      actions.fetchImageSearchProductList,
      imageSearchProductListSaga,
      actions.fetchImageSearchProductListFailure,
      ofThisList,
    ),
    on(actions.fetchPLPChipsData, PLPChipsSaga, actions.fetchPLPChipsDataFailure, {
      query: (state) => read(state).chipsQuery,
    }),
  ];
}

/** The handler that loads a slice's filter groups and product count. */
export function filtersTask(actions: FiltersActions, offersDeliveryTime: (state: RootState) => boolean) {
  const FilterSaga: Worker<NumberedRequest> = async (request, { getState }) => {
    const response = await fetchFilters(request);
    const qcServiceable = offersDeliveryTime(getState());
    return actions.fetchPLPFiltersDataSuccess({ id: request.id, response, qcServiceable });
  };
  return on(actions.fetchPLPFiltersData, FilterSaga, actions.fetchPLPFiltersDataFailure);
}
