import { useMemo } from 'react';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useLatest } from '#/core/hooks/useLatest';
import { isInFront, push } from '#/core/navigation';
import { useAppStore } from '#/core/store';
import { navigationRoutes } from '#/core/vocabulary';
import { setSelectedProduct } from '#/features/cart/cartSlice';
import type { ProductSummary } from '#/features/listing/types';
import { postLaunchRequest } from '#/features/product/launchRequest';
import {
  fetchSizeInfo,
  setDeliveryCollapsibleRequiredStatus,
  setProductDetails,
} from '#/features/product/pdpSlice';
import { getProductCardData, type ListedProduct } from './cardData';

export type ProductActions<Item extends ListedProduct> = {
  /** A tap on a card opens the product's page. */
  navToPDP?: boolean;
  /** Where in "shop the look" the list stands, for the count of its taps. */
  navEventGroup?: 'modal' | 'widget';
  /** Comes first at a tap on a card. */
  onPressProduct?: (product: Item) => void;
  onPressAddToCart?: (productId: number | string, product: Item) => void;
  skipSetSelectedProductOnAddToCart?: boolean;
  skipFetchSizeOnAddToCart?: boolean;
  /** Told when a product of a coming drop was put on the wishlist. */
  callback?: (isListed: true) => void;
};

const exactMatch = 'EXACT MATCH';

function tapEvent(group: 'modal' | 'widget', badgeLabel?: string) {
  if (badgeLabel === exactMatch) return eventName[`pdp_stl_product_click_${group}`];
  return eventName[`pdp_stl_piw_product_click_${group}`];
}

/** What presses on the cards do. The functions stay the same for as long as the list lives. */
export function useProductActions<Item extends ListedProduct>(actions: ProductActions<Item>) {
  const latest = useLatest(actions);
  const store = useAppStore();

  return useMemo(() => {
    const { dispatch } = store;
    return {
      onPress(record: ListedProduct, badgeLabel?: string) {
        const { onPressProduct, navToPDP = true, navEventGroup } = latest.current;
        const page = { productId: getProductCardData(record).id };
        // Until the product's page has covered the list, a second tap may hit the card.
        if (navToPDP && isInFront(navigationRoutes.PDP, page)) return;
        onPressProduct?.(record as Item);
        if (navToPDP) {
          // The page opens with what the list knows.
          if (!('main_image_url' in record)) dispatch(setProductDetails(record));
          push(navigationRoutes.PDP, page);
          if (navEventGroup) addFirebaseEvent(tapEvent(navEventGroup, badgeLabel));
        }
        dispatch(setDeliveryCollapsibleRequiredStatus(false));
      },

      onPressIcon(record: ListedProduct) {
        const {
          onPressAddToCart,
          skipSetSelectedProductOnAddToCart = false,
          skipFetchSizeOnAddToCart = false,
        } = latest.current;
        if (!onPressAddToCart) return;
        const product = record as ProductSummary;
        const productId = product.shopify_product_id;
        if (!skipSetSelectedProductOnAddToCart) {
          dispatch(
            setSelectedProduct({
              id: product.id,
              productId,
              productType: product.shopify_product_type,
              productTitle: product.title,
              sellingPrice: product.selling_price,
            }),
          );
        }
        if (!skipFetchSizeOnAddToCart) dispatch(fetchSizeInfo(productId));
        onPressAddToCart(getProductCardData(record).id, record as Item);
        dispatch(setProductDetails(product));
      },

      onWishlist(record: ListedProduct, isListed: boolean) {
        if (!isListed) return;
        const { id, title } = getProductCardData(record);
        dispatch(postLaunchRequest(store.getState(), id, title));
        latest.current.callback?.(true);
      },
    };
  }, [store, latest]);
}
