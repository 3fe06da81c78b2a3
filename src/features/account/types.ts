/** The signed-in customer's details. */
export type CustomerProfile = {
  shopify_user_id: string | number;
  first_name?: string;
  email?: string;
  /** With or without the country's prefix; readers take the last ten digits. */
  phone?: string;
};
