/** A coupon of the shopper's list. */
export type CouponOffer = {
  code: string;
  description: string;
  Terms: string[];
  discount_percentage: number;
  /** 0 or absent: no cap. */
  max_discount?: number | null;
  /** Least amount of full-price lines. */
  minimum_purchase?: number | null;
  /** Least number of units in the bag. */
  minimum_quantity?: number | null;
  position: number;
};

export type CouponValidationRequest = {
  coupon: string;
  cart: { items: { product_id: number; quantity: number }[] };
  cart_value: number;
  sale_collection?: unknown;
};

export type CouponValidation = {
  eligible: boolean;
  /** Exactly false: the coupon applies to the whole bag. */
  product_specific?: boolean;
  eligible_product_ids?: (number | string)[];
  /** Rupees or per cent; the sign is ignored. */
  value?: number | string;
  /** "fixed_amount", or anything else for a percentage. */
  value_type?: string;
  max_discount?: number | null;
  minimum_purchase?: number | null;
  /** Why the code does not apply. */
  message?: string;
  collection_id?: string | number;
  hyperlink_text?: string;
};

/** A validation response with the code as sent and the coupon-eligible amount of the bag that it judged. */
export type ValidatedCoupon = CouponValidation & { code: string; judgedAmount: number };

/** The shopper's choice; an empty code is none. A typed code carries the response that applied it. */
export type AppliedCoupon = { code: string; validation?: ValidatedCoupon };
