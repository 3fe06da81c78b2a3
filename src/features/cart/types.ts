import type { ProductSummary } from '#/features/listing/types';
import type { SizeVariant } from '#/features/product/types';

/** A bag line, as the API returns it. */
export type CartLine = {
  product_id: number;
  /** Identifies the size; the line's key. */
  product_variant_id: number;
  quantity: number;
  /** Null for products of one size. */
  size: string | null;
  /** When the line was first added; lines are sorted newest first. */
  created_at: string;
  /** Computed on the client: there are fewer units than the line holds. */
  isOutOfStock?: boolean;
  /** Computed on the client; Infinity when the stock is unknown. */
  unitsLeft?: number;
  /** Computed on the client for the shopper's location. */
  isQuickComProduct?: boolean;
  /** The product has left the catalogue: the line has no price and can only be deleted. */
  isGone?: boolean;
} & Partial<CartProduct>;

/** A line's product data; absent until it has loaded. */
export type CartProduct = {
  shopify_product_id: number;
  title: string;
  color: string;
  preview_image: string;
  shopify_product_type: string;
  mrp: number | null;
  selling_price: number;
  variants: SizeVariant[];
};

/** A product fetched by id, for the wishlist and for orders. */
export type CartProductRecord = CartProduct & { id?: number | string; isCompletelyOutOfStock: boolean };

/** The shopper's club membership status. */
export type ClubStatus = {
  is_eligible: boolean;
  is_active: boolean;
  /** Rupees still to spend to qualify. */
  amount_left: number | null;
  coins_balance: number | null;
  net_spent: number | null;
  amount_saved: number | null;
  gift_eligibility: boolean;
  gift_ids: number[];
  streak_gift_ids: number[];
  /** The gift on offer is the welcome gift, not one for a streak of orders. */
  welcome_gift_flag: boolean;
  squence_number: number;
  next_order_dif: number;
  gift_redeemed_streaks: number[];
  /** Numbers of orders that earn a gift. */
  streak_pattern: number[];
  streak_count: number;
  welcome_coins: number;
  min_mov_for_free_gift: number;
  /** Unix time in seconds. */
  activation_time?: number;
  cashback_percentage?: number;
  /** Rupees to spend in a year to become a member. */
  membership_amount?: number;
  membership_benefits?: string[];
  gift_expiry_date?: string;
};

/** The last order, offered for review. */
export type FloatingWidgetData = {
  order_id: string | number;
  customer_name: string;
  plus_store_eligibility: boolean;
  products: {
    product_id: number;
    product_title: string;
    review_details?: { id: string | number; rating: number; review: string; review_images: string[] };
  }[];
};

/** Wallet and club status in one response. The misspelt field names are the API's. */
export type LoyaltyStatus = {
  wallet_balance: number | string;
  profile_thresold: number;
  profile_backgroud_image: string;
  x_info: ClubStatus;
  products_data?: FloatingWidgetData;
};

/** Deals, with the sizes that the services know of the shopper. */
export type LuckySizeResponse = {
  products: ProductSummary[];
  topwear_size?: string | null;
  bottomwear_size?: string | null;
  footwear_size?: string | null;
};

/** The offer to wrap an order as a gift. */
export type GiftWrap = {
  eligible: boolean;
  data?: {
    text: string;
    appliedText: string;
    price: number;
    productId: number;
    productVariantId: number;
  };
};

/** The product that the next size sheet, or a wishlist add put off until after sign-in, is about. */
export type SelectedProduct = {
  /** The record's own id, as the caller holds it. */
  id: string | number;
  productId: string | number;
  productVariantId?: string | number;
  productType?: string;
  productTitle?: string;
  sellingPrice?: number;
  size?: string;
  quantity?: number;
};

// In the three requests below, an empty token means the guest bag in local storage.

export type CartQuery = {
  jwtToken: string;
  productDetails?: boolean;
  /** Loads the lines with their products; otherwise only the unit count is updated. */
  refetch?: boolean;
};

export type CartAdd = {
  /** "PUT" sets the line's quantity; "POST" adds to it. */
  method?: 'POST' | 'PUT';
  params: {
    product_id: number | string;
    product_variant_id: number | string;
    quantity: number;
    size: string | null;
    type: 'cart';
  };
  jwtToken?: string;
};

export type CartDelete = {
  params: { type: 'cart'; product_variant_id: number; quantity: number }[];
  jwtToken?: string;
};

/** `isRepeat`: not at the sign-in but later, while the shopper's bag is in use. What is known of it stays meanwhile. */
export type GuestBagMove = { jwtToken: string; isRepeat?: boolean };

export type WalletQuery = { jwtToken: string; callV2?: boolean };
