import {
  addClevertapEvent,
  addFirebaseEvent,
  addFirebaseScreen,
  eventName,
  facebookEventName,
  logFacebookEvent,
  screenName,
} from '#/core/analytics';
import type { ProductDetailRecord } from './types';

type Product = ProductDetailRecord;

/** Each analytics provider has its own parameter names. */
const firebaseParams = (product: Product) => ({
  currency: 'INR',
  value: product.selling_price,
  items: [
    {
      item_id: product.shopify_product_id,
      item_name: product.title,
      item_category: product.shopify_product_type,
    },
  ],
});

const facebookParams = (product: Product) => ({
  fb_content_id: String(product.shopify_product_id),
  fb_content_type: 'product',
  fb_content_name: product.title,
  fb_currency: 'INR',
  value: product.selling_price,
  fb_content_category: product.shopify_product_type,
});

const clevertapParams = (product: Product) => ({
  product_id: product.shopify_product_id,
  fit: product.fit,
  pattern: product.pattern,
  sleeves: product.sleeves,
  material: product.material,
  style: product.style,
  product_type: product.shopify_product_type,
  selling_price: product.selling_price,
  mrp: product.mrp,
  product_name: product.title,
  color: product.color,
});

/** Logs a product view. */
export function addPDPonLoadEvents(product: Product, isPlusStore: boolean, isQuickDeliveryEligible: boolean) {
  addClevertapEvent(eventName.View_Item, {
    ...clevertapParams(product),
    occassion: product.occassion,
    color_variants: product.color_variants,
  });
  addFirebaseEvent(eventName.View_Item, firebaseParams(product));
  if (isPlusStore) addFirebaseEvent(eventName.view_plus_store_item, firebaseParams(product));
  if (isQuickDeliveryEligible) addFirebaseEvent(eventName.View_Item_QC, firebaseParams(product));
  logFacebookEvent(eventName.View_Item, facebookParams(product));
  addFirebaseScreen(screenName.Product);
}

export function addToBagEvents(size: string | null, product: Product, isPlusStore: boolean) {
  logFacebookEvent(facebookEventName.Add_To_Cart, { ...facebookParams(product), num_items: 1 });
  addClevertapEvent(eventName.Add_To_Cart, {
    ...clevertapParams(product),
    occasion: product.occassion,
    size,
    quantity: 1,
  });
  addFirebaseEvent(eventName.Add_To_Cart, firebaseParams(product));
  if (isPlusStore) addFirebaseEvent(eventName.add_to_cart_plus_store, firebaseParams(product));
}

export const addWishlistToClevertap = (product: Product) =>
  addClevertapEvent(eventName.Add_To_Wishlist, {
    ...clevertapParams(product),
    occasion: product.occassion,
  });

/** Logs an event when few sizes are in stock. */
export function addSizeEvent(availableSizes: number) {
  const { VIEW_ITEM_SIZE_0, VIEW_ITEM_SIZE_1, VIEW_ITEM_SIZE_2 } = eventName;
  const event = [VIEW_ITEM_SIZE_0, VIEW_ITEM_SIZE_1, VIEW_ITEM_SIZE_2][availableSizes];
  if (event) addFirebaseEvent(event);
}
