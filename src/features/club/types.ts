/** The response to joining the club. Only "SILVER" means that the shopper is now a member. */
export type Activation = {
  membership: string;
  membership_video: string;
  /** The welcome coins, and the days until they expire. */
  coins: number;
  expiry_days: number;
};

/** One row of the coin history. Dates are formatted by the service. */
export type CoinEntry = {
  /** "credit", "debit", "expiry" or "pending". Any other value is shown as a deduction. */
  type: string;
  points: number;
  reason: string;
  date: string;
  order_number?: string;
  expiry_date?: string;
};

export type ExpiringCoins = { expiry_points: number; expiry_info: { points: number; date: string }[] };

export type CoinsPage = {
  coins_info: CoinEntry[];
  nearest_expiry_info: ExpiringCoins;
  pagination: { total_count: number };
};

/** `is_rvp`: the item has been returned. */
export type RedeemItem = { product_id: number; coins: number; is_rvp: boolean };

/** The coins that one order has on the way. The keys of `order_info` are the service's own and are sent back as is. */
export type RedeemRequest = { order_info: Record<string, RedeemItem>; total_coins: number };

export type RedeemConfirmation = { order_number: string; order_item_info: RedeemRequest['order_info'] };

/** An order that carried a streak gift: its line of price 0. */
export type StreakOrder = {
  order_number: string;
  streak_count: number;
  line_items_info: { product_id: number; price: number }[];
};

export type Streaks = {
  item_info: StreakOrder[];
  streak_pattern: number[];
  current_streak_count: number;
  gift_eligibility: boolean;
};
