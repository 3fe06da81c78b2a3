import type { DeliveryAddress } from '#/features/address/types';

/** The signed-in customer's details. */
export type CustomerProfile = {
  shopify_user_id: string | number;
  first_name?: string;
  email?: string;
  /** With or without the country code; use the last ten digits. */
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

/** The optional details. A field that is left out keeps its stored value. */
export type ProfileUpdate = Pick<CustomerProfile, 'birth_date' | 'anniv_date' | 'gender' | 'preference'>;

/** `label` decides what a tap does; `name` is shown. */
export type AccountRow = { label: string; name: string };

export type ProfileLandingRecord = {
  /** Relative to the app's assets URL. */
  cover_image: string;
  landing_options: AccountRow[];
  settings_options: AccountRow[];
  /** Readers use 60 when it is 0. */
  order_cancel_window_mins: number;
  return_policy_details: { general: string[]; queltox_members: string[] };
};

export type ClubFaq = { title: string; content: string };

export type ClubTerms = { title: string; sections: { title: string; points: string[] }[] };
