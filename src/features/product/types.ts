import type { ProductSummary } from '#/features/listing/types';
import type { StoreFacility } from '#/features/stores/types';

/** A store that holds a size. */
export type StockPoint = { lat: number; lon: number; omni_inventory: number; quick_com_inventory: number };

/** One size of a product. */
export type SizeVariant = {
  /** A letter size, a number as text, or null for a product of one size. */
  size: string | null;
  variant_id: number | string;
  inventory_quantity: number;
  /** What the online network can ship. */
  total_omni_inventory: number;
  location_info: StockPoint[];
  /** Quick-delivery stock within reach of the shopper; worked out on the phone. */
  total_quick_com_inventory?: number;
};

export type ProductId = number | string;

/**
 * A product as its page shows it. A listing's summary is enough for the first render; the optional fields come
 * with the full record.
 */
export type ProductDetailRecord = {
  /** Record id, distinct from `shopify_product_id`. */
  id: number | string;
  /** Keys everything that is kept by product. */
  shopify_product_id: number;
  title: string;
  shopify_product_type: string;
  /** List price; 0 and null count as not set. */
  mrp: number | null;
  selling_price: number;
  preview_image: string;
  images: string[];
  variants: SizeVariant[];
  /** The product's slug in web shop URLs. */
  handle?: string;
  videos?: string[];
  /** A string, an array, or a stringified one-item array: read it through `formatColor`. */
  color?: string | string[];
  /** The style's colours, this one among them. */
  color_variants?: ColorVariant[];
  /** Names of the same colours; listings provide only these. */
  colors?: string[];
  /** HTML that also contains the SKU. */
  description?: string;
  short_description?: string;
  fit?: string | null;
  sleeves?: string | null;
  style?: string | null;
  collar?: string | null;
  pattern?: string | null;
  material?: string | null;
  /** The services spell it so. */
  occassion?: string | null;
  /** How tall the model is, and the size that he wears. */
  model_info?: string | null;
  washcare?: string | null;
};

type ColorVariant = { shopify_product_id: number; preview_image: string };

/** The sizes of one product. */
export type SizeInfo = {
  variants: SizeVariant[];
  /** Over all sizes; 0 means sold out online. */
  total_omni_inventory: number;
  /** The same for quick delivery within reach of the shopper; worked out on the phone. */
  total_quick_com_inventory?: number;
};

/** One row of a size chart. Other keys are measurements, and serve as column headings. */
export type SizeChartRow = {
  size: string;
  fit?: string | null;
  sleeves?: string | null;
  sleeve_length?: string | number | null;
  /** Shoes only, in centimetres. */
  foot_length?: number;
  [measurement: string]: string | number | null | undefined;
};

/** Report of a product whose size chart has no rows. */
export type EmptySizeChart = {
  product_id: ProductId;
  product_name?: string;
  product_type?: string;
  fit?: string | null;
  sleeves?: string | null;
};

/** A request for a back-in-stock or launch notification. */
export type ProductRequest = {
  product_name: string;
  shopify_product_id: number | string;
  variant_id: number | string;
  size: string;
  user_id?: number | string;
  phone_number?: string;
  email?: string;
  request_type: 'notify_me' | 'launching_soon';
};

/** Products styled with this one. */
export type ShopTheLookSet = {
  /** The exact products in the photo. */
  shop_the_look: ProductSummary[];
  /** Pieces that go with them. */
  similar_shop_the_look_products: ProductSummary[];
};

export type SimilarProducts = { products: ProductSummary[]; total: number };

export type Offer = { description: string; code: string; discount_percentage: number };

export type ReturnPolicy = { return_info?: string[] };

/** Origin of a store search; both position and pincode may be missing. */
export type StoreQuery = { lat?: number; lon?: number; pincode?: string };

/** A store, with what it holds of one product. */
export type ProductStore = StoreFacility & {
  pincode: string;
  locality: string;
  distance_km?: number;
  /** Every size, or only the names of those in stock. */
  all_sizes?: { name: string; in_stock: boolean }[];
  sizes?: string[];
};

/** Backend overrides for the app's default texts. */
export type StoreTexts = Partial<
  Record<
    | 'widget_title_online_exclusive_style'
    | 'widget_subtitle_online_exclusive_style'
    | 'visit_now_cta'
    | 'widget_fallback_title'
    | 'widget_fallback_cta'
    | 'modal_header_no_store_within_range_fallback'
    | 'show_available_stores_cta'
    | 'modal_message_online_exclusive_style',
    string
  >
>;

export type StoreAnswer = {
  stores?: ProductStore[];
  /** Stores farther away do not count as near. */
  nearest_store_distance_cutoff_km?: number;
  ui_copies?: StoreTexts;
};

/** The product page opens by id, or by the product's name in the web shop where a link gives no id. */
export type ProductRoute =
  { productId: ProductId; productName?: string } | { productId?: ProductId; productName: string };
