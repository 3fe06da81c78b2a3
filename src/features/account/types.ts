import type { DeliveryAddress } from '#/features/address/types';

/** The signed-in customer's details. */
export type CustomerProfile = {
  shopify_user_id: string | number;
  first_name?: string;
  email?: string;
  /** With or without the country's prefix; readers take the last ten digits. */
  phone?: string;
  /** Dates as "YYYY-MM-DD", empty where none was given. */
  birth_date?: string;
  anniv_date?: string;
  gender?: string;
  /** The chosen styles, joined by ", ". */
  preference?: string;
  default_address?: DeliveryAddress | null;
  addresses: DeliveryAddress[];
};
