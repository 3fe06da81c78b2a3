import type { CurrentAddress } from '#/core/utils/places';

/** A customer's saved address, as the API returns it. */
export type DeliveryAddress = {
  id: number | string;
  name: string;
  /** Ten digits. */
  phone: string;
  /** The locality. */
  address1: string;
  /** House, flat or office. */
  address2: string;
  city: string;
  province: string;
  /** Some responses use this field for the state. */
  state?: string;
  zip: string;
  default: boolean;
  /** Set only for addresses saved with a map pin. */
  lat?: number | null;
  long?: number | null;
};

export type AddressId = DeliveryAddress['id'];

/** A saved address, or the current address: that one comes from a pincode or a position and has no id. */
export type AddressChoice = Omit<DeliveryAddress, 'id'> &
  Pick<CurrentAddress, 'isApproximate'> & { id?: AddressId };

/** The body of a save. An empty or missing `id` creates an address. */
export type AddressBody = AddressChoice & { email?: null };

export type AddressSaved = { address_id: AddressId };

export type AreaRecord = { postalLocation: string; district: string; state: string };

/** The address of a position. */
export type ResolvedLocation = {
  address: string;
  /** `address` without city, state and pincode. */
  cleaned_address?: string;
  pincode: string;
  city: string;
  state: string;
};

export type PlaceResult = { place_id: string; name: string; address: string };

export type PlaceDetails = ResolvedLocation & { location: { lat: number; lng: number } };

export type PincodePosition = { latitude: number; longitude: number };

export type NewAddressRoute = {
  savedAddress?: AddressChoice | null;
  /** Whether the saved address becomes the one to deliver to. Defaults to true. */
  needEdd?: boolean;
};

export type EditAddressRoute = {
  savedAddress?: AddressChoice;
  fromModifyAddress?: boolean;
  addAddress?: boolean;
};
