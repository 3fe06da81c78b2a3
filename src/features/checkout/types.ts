/** A bag line as checkout sends it for stock and delivery. */
export type InventoryLine = {
  variant_id: number;
  quantity: number;
  /** Stock of the line's size, when known. */
  inventory_data?: number | null;
};

export type OrderLineItem = {
  product_id: number;
  variant_id: number;
  title?: string;
  /** Charged unit price in rupees. */
  price: number;
  grams: null;
  quantity: number;
  tax_lines: null;
};

export type OrderTransaction = {
  kind: 'sale';
  status: 'success' | 'pending';
  /** Rupees. */
  amount: string;
  currency: 'INR';
  gateway: 'wallet' | 'coins' | null;
};

type DeliveryItems = {
  omni_items: InventoryLine[];
  quick_com_items: InventoryLine[];
  user_lat?: number;
  user_lon?: number;
  user_pincode: string;
};

/** `order_json` of the initiate request. Amounts are rupees. */
export type OrderPayload = DeliveryItems & {
  os: 'ios' | 'android';
  /** `payment_gateway_amount` + `wallet_balance_used` + `coins_used`. */
  amount: number;
  currency: 'INR';
  gift_card_applied: boolean;
  pg_payload?: { simpl_payload?: string };
  /** What the gateway or provider collects. */
  payment_gateway_amount: number;
  shipping_fee: number;
  wallet_balance_used: number;
  coins_used: number;
  /** Without it, the services refuse an order that leaves out wallet money or the club's benefits. */
  balance_confirmed?: boolean;
  order: {
    tags: string[];
    line_items: OrderLineItem[];
    /** Ids of a saved address. */
    billing_address: number;
    shipping_address: number;
    financial_status: 'pending';
    fulfillment_status: null;
    shipping_lines: null;
    transactions: OrderTransaction[];
    total_tax: 0;
    currency: 'INR';
    discount_codes: { code: string; amount: string; type: 'fixed_amount' }[] | null;
  };
  sale_collection?: string | number;
};

export type PaymentMethod = {
  label: string;
  /** 1 UPI, 2 cards, 3 cash on delivery, 4 net banking, 5 pay later, 6 EMI. */
  id: number;
  position: number;
  visibility: boolean;
};

export type SimplPayLater = {
  available_credit_in_paise: number;
  /** Null when the shopper can pay; else "linking_required", "insufficient_credit", "pending_dues" or another. */
  error_code: string | null;
  /** A page that the shopper must pass before a token can be fetched. */
  redirection_url: string | null;
  token: string | null;
};

export type PaymentMethods = {
  upi?: PaymentMethod;
  credit_debit_card?: PaymentMethod;
  cash_on_delivery?: PaymentMethod & { cod_eligible: boolean; message: string };
  /** `methods` maps bank codes to bank names. */
  net_banking?: PaymentMethod & { methods: Record<string, string> };
  pay_later?: PaymentMethod & {
    simpl_pay_later_visibility: boolean;
    lazypay_visibility: boolean;
    simpl_paylater_response?: { data: SimplPayLater } | null;
  };
  emi?: PaymentMethod & {
    simpl_pi3_visibility: boolean;
    snapmint_visibility: boolean;
    simpl_pi3_response?: { data: { redirection_url: string } } | null;
  };
};

export type InitiatedOrder = {
  /** `edd` is a date such as "March 5, 2025". */
  order: { order: { id: string }; edd: string };
  payment_methods: PaymentMethods;
};

export type InitiateResponse = InitiatedOrder | { out_of_stock_items: number[]; error: string };

/** Why an order was refused that the bag's balance does not fit. "benefits_missing" is about wallet money, too. */
export type BalanceRefusal = 'wallet_changed' | 'coins_changed' | 'benefits_missing';

/** The body of a refused initiation. Only "unserviceable_pincode" is mended by choosing another address. */
export type InitiateRefusal = {
  message: string;
  code?: 'unserviceable_pincode' | 'unknown_address' | 'quick_unavailable' | 'order_changed' | BalanceRefusal;
};

export type PaymentInfo = { razorpay_user_id: string | null; vpa_list: string[]; used_card: boolean };

export type CardToken = { id: string; card: { network: string; last4: string } };

export type SimplTokenRequest = { amount: number; phone: string; simpl_payload: string | null };
/** Without a token, `final` tells that no way of paying can succeed any more, and `message` why. */
export type SimplTokenResponse = { data: { token: string | null; message?: string; final?: boolean } };

export type PaymentGateway =
  'razorpay' | 'simpl-pay-in-3' | 'snapmint' | 'cod' | 'simpl' | 'wallet' | 'coins';

export type ConfirmationPayload = DeliveryItems & {
  razorpay_order_id: string;
  simpl_token: string | null;
  payment_gateway: PaymentGateway;
  /** A UPI address to save. */
  vpa: string | null;
  payment_name?: string;
};

/** Line keys to product ids. Keys that begin with "out_of_stock_" name lines that were not fulfilled. */
export type OrderProducts = Record<string, number | string>;

export type OrderGroup = {
  orders: (number | string)[];
  /** By order id, or one map for the whole group. */
  product_details: Record<string, OrderProducts> | OrderProducts;
  /** Quick delivery: minutes, or a date-time string. Standard delivery: a display string. */
  edd: number | string | null;
};

export type OrderConfirmation = {
  /** "paid", "pending" (placed, paid on delivery) or "failed"; any other value means not decided yet. */
  payment_status: string;
  quick_com?: OrderGroup;
  omni?: OrderGroup;
  /** Why it failed, fit to be shown. */
  message?: string;
  /** After "failed": this payment order can never be paid, by no method. */
  final?: boolean;
};

export type InventoryCheck = { out_of_stock: number[] };

export type ShippingItem = Pick<InventoryLine, 'variant_id' | 'quantity'>;

export type ShippingRequest = {
  omni_items: ShippingItem[];
  quick_com_items: ShippingItem[];
  pincode: string;
  lat?: number;
  lon?: number;
};

/** One shipment. */
export type Facility = {
  facility_code: string;
  edd: {
    delivery_type: 'omni' | 'quick_com';
    /** Minutes, or the arrival as a date-time string. */
    delivery_minutes?: number | string;
    delivery_days?: number;
  };
  items: ShippingItem[];
};

export type FacilityGroup = {
  facilities: Facility[];
  partial_fulfillment: boolean;
  unavailable_items: ShippingItem[];
};

export type ShippingInfo = {
  omni: FacilityGroup;
  quick_com: FacilityGroup;
  /** Variants that may also travel by standard delivery. */
  omni_visible_variant_ids: number[];
};

export type UserFeedback = {
  shopify_order_id?: number | string;
  /** 1 to 5. */
  rating: number;
  /** Names of the selected chips. */
  user_inputs: string[];
  feedback: string;
  isIos: boolean;
  version: string;
  device: string;
};
