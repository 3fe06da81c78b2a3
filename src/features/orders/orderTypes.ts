/** Rupees; the API sends some amounts as strings. */
type Amount = number | string;

export type OrderLineItem = {
  id: number | string;
  product_id: number | null;
  variant_id: number | null;
  quantity: number;
  sku: string;
  name: string;
  /** Size and colour, joined by " / ". */
  variant_title: string;
  price: Amount;
};

export type OrderAddress = {
  first_name: string;
  address1: string;
  address2: string;
  city: string;
  province: string;
  phone: string;
};

export type OrderSummary = {
  id: number;
  order_number: number | string;
  created_at: string;
  /** The order is late after this moment. Not every service sends it. */
  promised_by?: string;
  tags: string | string[];
  /** Null unless the order is cancelled. */
  cancel_reason: string | null;
  billing_address?: Pick<OrderAddress, 'first_name' | 'phone'>;
  shipping_address?: OrderAddress;
  line_items: OrderLineItem[];
  total_line_items_price: Amount;
  total_discounts: Amount;
  /** Before wallet and coin payments are taken off. */
  total_price: Amount;
  shipping_lines: { title: string; price: Amount }[];
};

/** One line of an order; `index` is its position in the order. */
export type OrderLineRow = Pick<OrderSummary, 'id' | 'order_number' | 'created_at' | 'tags'> & {
  index: number;
  line_items: OrderLineItem;
};

export type StoreBill = {
  bill_no: string;
  store_name: string;
  shopify_product_ids: (number | string)[];
  product_price_mapping: Record<string, number | undefined>;
  total_amount_paid: number;
  /** Display text. */
  transaction_date: string;
};

export type StoreOrdersPage = { orders: StoreBill[]; pagination: { has_next: boolean } };

export type TrackingRow = { state: string; status: string; timestamp?: string; text?: string };
export type RiderDetails = { name: string; phoneNumber: string };

export type OrderLineStatus = {
  order_short_status: string;
  /** May contain Markdown links. */
  order_long_status: string;
  order_tracking: TrackingRow[];
  exchange_order_details?: { exchange_item_id?: number | string };
  rider_details?: RiderDetails;
  /** The line is being picked up for a return or an exchange. */
  is_rvp: boolean;
  live_tracking_link?: string;
};

export type StatusQuery = {
  order_id: number | string;
  order_number: number | string;
  sku: string;
  isQuickCom: boolean;
};

/** By line item id. Not every service sends `cancel_eligible`, which is about the whole order. */
export type Eligibility = Record<
  string,
  { return_eligible: boolean; exchange_eligible: boolean; cancel_eligible?: boolean } | undefined
>;

export type SubReason = { sub_reason_id: number | string; name: string };

export type Reason = {
  reason_id: number | string;
  name: string;
  /** Only "active" reasons are offered. */
  status: string;
  position: number;
  allow_in_return: boolean;
  allow_in_exchange: boolean;
  collect_photos: boolean;
  sub_reasons: SubReason[];
};

export type ReturnFeeQuery = { user_id: number; order_date: string; product_id: number | null };
export type ReturnFee = { return_string: string; return_fee: number; return_confirm_string: string };

export type Transaction = {
  /** "wallet", "coins" or the name of a gateway. */
  gateway: string;
  /** "sale" for a payment. */
  kind: string;
  amount: string;
  created_at: string;
};

export type ReturnItem = {
  reason: string;
  sub_reason: string;
  sub_reason_id?: number | string;
  reason_id: number | string | null;
  user_uploaded_images?: string[];
  quantity: number;
};

export type ReturnRequest = {
  order_id: string;
  /** One entry, keyed by line item id. */
  items: Record<string, ReturnItem>;
  /** `sku` is the variant id as a string, not the catalogue SKU. */
  exchange_item_details?: {
    product_id: number | null;
    variant_id: number | string;
    quantity: number;
    sku: string;
  }[];
  type: 'RETURN' | 'EXCHANGE';
};

/** A review as the shopper submits it. */
export type ReviewRecord = {
  shopify_user_id: string;
  shopify_product_id: string;
  shopify_product_type: string;
  rating: string;
  review: string;
  name: string;
  /** URLs of stored photos and URIs of new ones. */
  review_images: string[];
  /** Set when an existing review is edited. */
  id?: number | string;
};

export type ReviewPostResponse = {
  data: { review_details: { id: number | string; review?: string; review_images: string[] } };
};

/** A review that the server has accepted. */
export type PostedReview = Pick<ReviewRecord, 'shopify_product_id' | 'rating' | 'review'> &
  ReviewPostResponse['data']['review_details'];

export type CustomerReview = { rating: number };
