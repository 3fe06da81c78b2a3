import { readFileSync } from 'node:fs';
import path from 'node:path';
import type { RemoteRecords } from '#/core/remoteConfig/defaults';
import type { ClubFaq, ClubTerms } from '#/features/account/types';
import type { CouponOffer, CouponValidation } from '#/features/coupons/types';
import type { GiftCardDesign, GiftCardFaq } from '#/features/giftCards/types';

import type { HomeBanners, PromoTile, QuickDeliveryInfo } from '#/features/home/types';
import type { ListingChip } from '#/features/listing/types';
import type { SizeChartRow, StoreAnswer } from '#/features/product/types';
import type { CapsuleRecord } from '#/features/reels/types';
import type { CategorySummary } from '#/features/reviews/types';
import type { SaleInfo } from '#/features/sale/types';
import type { ShopList } from '#/features/shop/types';
import type { SupportFaq } from '#/features/support/types';
import type { Area } from './delivery';

/**
 * Types of the data files. Images are names ("product/7183631/front", "scene/hero-sale") that become URLs in
 * responses (see `media/pictures.ts`). Times are hours and days relative to the shop's start.
 */

/** A style with its colours; each colour is a product of its own. */
export type Style = {
  style_key: string;
  name: string;
  shopify_product_type: string;
  fit?: string;
  sleeves?: string;
  collar?: string;
  pattern?: string;
  material?: string;
  occassion?: string;
  style?: string;
  /** `[null]` for a one-size style. */
  sizes: (string | null)[];
  model_info?: string;
  washcare?: string;
  rating: { average: number; count: number; stars: number[] };
  short_description?: string;
  description: string;
  /** Part of the drop: in its first release ('active') or announced for later ('draft'). */
  launch?: 'active' | 'draft';
  /** Excluded from listings, like the gift wrap. */
  hidden?: boolean;
  products: Colour[];
};

export type Colour = {
  shopify_product_id: number;
  handle: string;
  title: string;
  color: string;
  shade: string;
  mrp: number;
  selling_price: number;
  /** Days since publication. */
  days: number;
  /** Position in the "popular" sort order. */
  rank: number;
  wishlist_count: number;
  sku: string;
  tags: string[];
  color_variants: number[];
  picture: { views: string[]; film?: boolean };
};

export type Place = { id: string; name: string; lat: number; lon: number };

export type Store = Place & {
  address: string;
  locality: string;
  city: string;
  state: string;
  pincode: string;
  /** Offers delivery within the hour. */
  quick: boolean;
  poc: { phone: string };
  maps_link: string;
};

export type ProductStock = {
  /** Units by place, in the order of the style's sizes. */
  units: Record<string, number[]>;
  /** Available only by quick delivery. */
  quick_only?: boolean;
  /** Down to its last sizes. */
  lucky?: boolean;
};

export type Collection = {
  collection_id: string;
  slug: string;
  title: string;
  /** A collection is defined by this query or by a list of styles. */
  match?: Record<string, string | number | boolean>;
  styles?: string[];
};

export type Review = {
  id: number;
  /** Empty for an anonymous review. */
  name: string;
  rating: number;
  review: string;
  /** The colour that was bought. */
  shopify_product_id: number;
  /** Number of "helpful" votes. */
  is_review_helpful: number;
  /** Only approved ones are shown. */
  status: string;
  review_images: string[];
};

/** A code that is in no list. A product-specific one applies to the products of `collection`. */
export type TypedCoupon = Omit<CouponValidation, 'eligible' | 'value'> & {
  code: string;
  value?: number;
  collection?: string;
  expired?: boolean;
};

type Season<Phase extends string, Window> = { phase: Phase; phases: Record<Phase, Window> };

type CapsuleProducts = 'pinned_product_ids' | 'plp_product_ids';

export type Shop = {
  message_bar: { type: 'flip' | 'crawl'; promo: string[] }[];
  hero: PromoTile[];
  hero_plus: PromoTile[];
  categories: PromoTile[];
  categories_plus: PromoTile[];
  banners: Omit<HomeBanners, 'quick_com_info'>;
  quick_com_info: QuickDeliveryInfo;
  shop_tab: ShopList;
  shop_tab_plus: ShopList;
  /** Chips by product type; "*" stands for every other listing. */
  chips: Record<string, ListingChip[]>;
  search: {
    product_types: Record<string, string>;
    redirections: RemoteRecords['SearchRedirection'];
    top_searches: string[];
    respelt: Record<string, string>;
  };
  collections: Collection[];
  product_groups: Record<string, string>;
  sale: Season<'pre' | 'live' | 'over', { start_in_hours: number; end_in_hours: number }> & {
    name: string;
    /** The percentage is the share of the list price that the shopper pays. */
    info: SaleInfo & { percentage_off: number; early_access_hour: number; sale_products: number[] };
    carousel: PromoTile[];
    offers: PromoTile[];
  };
  new_arrivals: { days: number; new_feed_sting: string; carousel: PromoTile[] };
  drop: Season<'soon' | 'running', number> & {
    length_hours: number;
    sku_list: { product_id: number; status: 'active' | 'draft'; live_in_hours: number }[];
    offer_details: {
      discount_percentage: number | null;
      discount_value: number | null;
      tags: string[];
      offer_text: string;
      banner_url: string;
    };
  };
  gifts: {
    gift_ids: number[];
    streak_gift_ids: number[];
    streak_pattern: number[];
    min_mov_for_free_gift: number;
    membership_amount: number;
    cashback_percentage: number;
  };
  club: {
    membership_benefits: string[];
    faqs: ClubFaq[];
    terms_and_conditions: ClubTerms;
    streak_rules: string[];
  };
  gift_cards: { terms: string[]; faqs: GiftCardFaq[]; styles: GiftCardDesign[] };
  support_faq: SupportFaq;
  size_charts: Record<string, SizeChartRow[]>;
  /** Outfits: products photographed together (`items`) and suggested additions (`pairs`). */
  looks: { id: number; title: string; items: number[]; pairs: number[] }[];
  /** The short-video feed; its products are given by id. */
  capsules: (Omit<CapsuleRecord, CapsuleProducts> & Record<CapsuleProducts, number[]>)[];
  /** Lines on the product page; one shows while its field lies between the two bounds. */
  social_stats: { lines: { text: string; field: string; min: number; max?: number }[] };
  return_info: string[];
  coupons: (CouponOffer & { minimum_purchase: number; minimum_quantity: number })[];
  typed_coupons: TypedCoupon[];
  coupon_eligibility_text: string;
  in_store: Pick<StoreAnswer, 'nearest_store_distance_cutoff_km' | 'ui_copies'>;
  stores: Store[];
  pincodes: Area[];
  profile: {
    cover_image: string;
    profile_backgroud_image: string;
    order_cancel_window_mins: number;
    landing_options: { label: string; name: string }[];
    settings_options: { label: string; name: string; position: number }[];
  };
  return_policy_details: { general: string[]; queltox_members: string[] };
  /** Remote config values that override the app's defaults. */
  remote_config: Record<string, unknown>;
  /** Static app images, by path under the app-assets or store-files base URL. */
  fixed_media: Record<string, string>;
};

const read = (name: string): unknown =>
  JSON.parse(readFileSync(path.join(__dirname, 'goods', `${name}.json`), 'utf8'));

export const readGoods = () => ({
  ...(read('catalogue') as { shades: Record<string, { hex: string; note: string }>; styles: Style[] }),
  ...(read('stock') as { warehouses: Place[]; stock: Record<string, ProductStock> }),
  /** Reviews by style, and rating summaries by product type. */
  ...(read('reviews') as { reviews: Record<string, Review[]>; categories: Record<string, CategorySummary> }),
  shop: read('shop') as Shop,
});

export type Goods = ReturnType<typeof readGoods>;
