import { type RootState, useAppSelector } from '#/core/store';
import type { ProductId } from './types';

/** The loaded lists that hold launched styles only. The drop's own lists are not among them. */
const launchedLists = ({ plp, plpSearch, home, search, SaleHome, pdp }: RootState) => [
  plp.productList,
  plpSearch.productList,
  home.newAndPopularList,
  search.topProducts,
  SaleHome.topProducts,
  ...Object.values(pdp.similarProductsData),
];

const isListed = (state: RootState, id: number) =>
  launchedLists(state).some((list) =>
    list?.some((item) => 'shopify_product_id' in item && Number(item.shopify_product_id) === id),
  );

/**
 * True while it is unknown whether the style has launched: the drop's offer has not loaded, and no catalogue list
 * holds the style. The product's own record does not say.
 */
export const useAwaitsOffer = (productId: ProductId) =>
  useAppSelector((state) => state.wtw.isLaunchingSoonOfferPending && !isListed(state, Number(productId)));
