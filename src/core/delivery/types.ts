export type Position = { lat: number; lon: number };

/** The area that a delivery promise names. */
export type DeliveryArea = {
  area: string;
  city: string;
  pincode: string;
  state: string;
  /** Only in the list from which the shopper chooses an area. */
  location?: Position;
};
