/** Details of the current sale. Times are Indian clock time written as UTC. */
export type SaleInfo = Partial<{
  sale_start_time: string;
  sale_end_time: string;
  /** Sent back to the backend with bags and orders that contain sale products. */
  sale_collection: unknown;
  /** The share of the list price that is paid. */
  percentage_off: number;
  /** Coins of the club may pay for products of the sale. */
  are_coins_enabled: boolean;
  /** Sale products take the sale's own price, not their selling price. */
  need_discount: boolean;
  early_access_hour: number;
  pre_sale_hour: number;
  pre_sale_banner_url_for_x: string;
  pre_sale_banner_url_for_non_x: string;
  /** Color of the countdown on the pre-sale banner. */
  pre_sale_banner_text_color: string;
  sale_x_offer_tags: string[];
  sale_non_x_offer_tags: string[];
  sale_products: (number | string)[];
  plp_sale_banner_data: PlpSaleBanner;
  plp_sale_strip_data: PlpSaleStrip;
}>;

/** Listing banner that links to the sale listing. */
export type PlpSaleBanner = { bannerUrl?: string; type?: string; value?: string };

/** Short texts with markup above a listing of the sale, for members of the club and for others. */
export type PlpSaleStrip = { x?: string[]; nonX?: string[] };
