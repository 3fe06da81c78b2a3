import type { SizeVariant } from '#/features/product/types';

/** A product as every list carries it. */
export type ProductSummary = {
  id: number | string;
  /** Opens the product page; keys the wishlist and the bag. */
  shopify_product_id: number;
  title: string;
  preview_image: string;
  images: string[];
  /** List price; 0 and null count as not set. */
  mrp: number | null;
  /** What the shopper pays, in rupees. */
  selling_price: number;
  wishlist_count: number;
  colors: string[];
  shopify_product_type: string;
  variants: SizeVariant[];
  total_inventory: number;
  /** Set by the app: a store near the shopper has it for quick delivery. */
  quick_com?: boolean;
};

/** A result of the photo search. */
export type ImageSearchMatch = {
  product_id: number | string;
  main_image_url: string;
  data: { title: string; price: { value: number } };
};

/** One page of products, the `data` of every list endpoint. */
export type ListingResponse = {
  products: ProductSummary[];
  total_count: number;
  /** Product types in the response; rails build their chips from them. */
  product_types?: Record<string, number | string>;
  banner?: { url: string };
  /** Keyword search only. */
  is_partial_search?: boolean;
  query?: { keyword?: string; modified_keyword?: string; page?: number | string };
  /** New arrivals only. */
  new_feed_sting?: string;
  recent_published_count?: number;
};

/** A chip above a listing; the "ALL" chip has an empty name and value. */
export type ListingChip = { attribute_label: string; attribute_name: string; attribute_value: string };

export type FacetValue = { attribute_value: string; count: number };

/** Filter groups in the order in which they are shown. */
export type FilterFacets = Record<string, FacetValue[]>;

/** The query of a listing, in the order in which its pairs were added. */
export type ListingFilters = Record<string, string | number | boolean>;

/** A listing's filter groups and the number of products that match its query. */
export type FiltersAnswer = { data: FilterFacets; summary: { overall_product_count: number } };

/** The image or video above a listing, with its title and rotating text lines. */
export type ListingBanner = {
  /** Only the first is shown. */
  data: { media_type: string; media_url: string; thumbnail_url?: string }[];
  /** In design units. */
  height?: number | string;
  title?: string;
  desc?: string[];
  /** How long a line takes to come in, and how long it stays, in milliseconds. */
  flipDuration?: number;
  flipTimer?: number;
};

/** The parameters of the listing and search result screens. `navigateToPLP2` builds them. */
export type ListingRoute = {
  category: string;
  key: string;
  value: string;
  title?: string;
  filters?: ListingFilters;
  /** Shown before all other products. */
  pinnedProducts?: ProductSummary[];
  isCutSizeCollection?: boolean;
  voice_search?: boolean;
  fromSale?: boolean;
};
