import type { LaunchOffer } from '#/core/utils/prices';
import type { SaleInfo } from '#/features/sale/types';

/** The offer of the current drop. */
export type LaunchingSoonOfferDetails = LaunchOffer & {
  /** Short texts that alternate with a product's countdown. */
  tags?: string[];
  banner_url?: string;
  offer_text?: string;
};

/** A product of a drop: "active" ones are part of the running drop, "draft" ones are announced. */
export type LaunchingSoonSku = { product_id: number | string; status: string; live_at?: number | string };

export type LaunchingSoonOffer = {
  sku_list: LaunchingSoonSku[];
  offer_details: LaunchingSoonOfferDetails;
  /** Sale details, sent in the same response. */
  saleInfo?: SaleInfo;
};
