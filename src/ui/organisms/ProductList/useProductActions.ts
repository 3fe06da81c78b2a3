import { useMemo } from 'react';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useLatest } from '#/core/hooks/useLatest';
import { isInFront, push } from '#/core/navigation';
import { useAppStore } from '#/core/store';
import { navigationRoutes } from '#/core/vocabulary';
import { setSelectedProduct } from '#/features/cart/cartSlice';
import type { ProductSummary } from '#/features/listing/types';
import {
  fetchSizeInfo,
  setDeliveryCollapsibleRequiredStatus,
  setProductDetails,
} from '#/features/product/pdpSlice';
import { getProductCardData, type ListedProduct } from './cardData';

export type ProductActions<Item extends ListedProduct> = {
  /** A tap on a card opens the product's page. */
  navToPDP?: boolean;
  /** Which "shop the look" surface holds the list; selects the analytics event for taps. */
  navEventGroup?: 'modal' | 'widget';
  /** Called on a card tap, before navigating. */
  onPressProduct?: (product: Item) => void;
  onPressAddToCart?: (productId: number | string, product: Item) => void;
  skipSetSelectedProductOnAddToCart?: boolean;
  skipFetchSizeOnAddToCart?: boolean;
  /** Called when a product of an upcoming drop is added to the wishlist. */
  callback?: (isListed: true) => void;
};

const exactMatch = 'EXACT MATCH';

function tapEvent(group: 'modal' | 'widget', badgeLabel?: string) {
  if (badgeLabel === exactMatch) return eventName[`pdp_stl_product_click_${group}`];
  return eventName[`pdp_stl_piw_product_click_${group}`];
}

/** Press handlers for the cards; stable for the lifetime of the list. */
export function useProductActions<Item extends ListedProduct>(actions: ProductActions<Item>) {
  const latest = useLatest(actions);
  const store = useAppStore();

  return useMemo(() => {
    const { dispatch } = store;
    return {
      onPress(record: ListedProduct, badgeLabel?: string) {
        const { onPressProduct, navToPDP = true, navEventGroup } = latest.current;
        const page = { productId: getProductCardData(record).id };
        // Ignore a second tap that lands before the product page has covered the list.
        if (navToPDP && isInFront(navigationRoutes.PDP, page)) return;
        onPressProduct?.(record as Item);
        if (navToPDP) {
          // Seed the product page with the list's data.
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

      onWishlist(isListed: boolean) {
        if (isListed) latest.current.callback?.(true);
      },
    };
  }, [store, latest]);
}
