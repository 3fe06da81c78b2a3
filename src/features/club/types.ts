/** The response to joining the club. Only "SILVER" means that the shopper is now a member. */
export type Activation = {
  membership: string;
  membership_video: string;
  /** The welcome coins, and the days until they expire. */
  coins: number;
  expiry_days: number;
};
