import { useEffect } from 'react';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useAppDispatch, useAppSelector, useAppStore } from '#/core/store';
import { isLoadingFirstPage } from '#/core/store/paging';
import { Chips, LoadFailed, ProductList } from '#/ui';
import { fetchCartRecommendations } from '../cartSlice';
import { selectRecommendations } from '../productsState';
import { recommendationTile, YMALShimmer } from './CartShimmers';

const allChip = 'All';

/** The chosen type lives in the slice beside its products, so that all bag screens agree on it. */
function useRecommendations() {
  const dispatch = useAppDispatch();
  const isPlusStore = useAppSelector((state) => state.global.isPlusStore);
  const type = useAppSelector((state) => state.cart.recommendationsType);
  const load = (refetch: boolean, shopify_product_type = type) =>
    dispatch(fetchCartRecommendations({ refetch, shopify_product_type, isPlusStore }));
  return { type, isPlusStore, load };
}

export function RecommendationChips() {
  const types = useAppSelector((state) => state.cart.topProductsChips);
  const { type, load } = useRecommendations();
  if (!types) return null;
  return (
    <Chips
      chipsData={[allChip, ...Object.keys(types)].map((name) => ({ name }))}
      selectedChip={type || allChip}
      handleChipStateChange={({ name }) => load(true, name === allChip ? '' : name)}
    />
  );
}

export function Recommendations({ onPressAddToCart }: { onPressAddToCart: () => void }) {
  const store = useAppStore();
  const products = useAppSelector(selectRecommendations);
  const paging = useAppSelector((state) => state.cart.recommendationsPaging);
  const totalCount = useAppSelector((state) => state.cart.totalCount);
  const { type, isPlusStore, load } = useRecommendations();

  useEffect(() => {
    const shopify_product_type = store.getState().cart.recommendationsType;
    store.dispatch(fetchCartRecommendations({ refetch: true, shopify_product_type, isPlusStore }));
  }, [store, isPlusStore]);

  if (isLoadingFirstPage(paging)) return <YMALShimmer />;
  const hasFailed = paging.status === 'failed';
  return (
    <ProductList
      data={products}
      keyProp={type}
      numOfColumns={3}
      dimensions={recommendationTile}
      showDetails={false}
      showPrice
      showAddToCartIcon
      showWishlistIcon={false}
      showProductCount={{ totalCount }}
      ListFooterComponent={
        hasFailed ? (
          <LoadFailed message="The suggestions could not be loaded." onRetry={() => load(false)} />
        ) : undefined
      }
      onEndReached={() => hasFailed || load(false)}
      onPressProduct={() => addFirebaseEvent(eventName.cart_ymal_product_click)}
      onPressAddToCart={onPressAddToCart}
    />
  );
}
