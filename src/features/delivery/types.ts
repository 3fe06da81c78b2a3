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

/** One postal area of a pincode. */
export type AreaInfo = {
  postalLocation: string;
  district: string;
  pincode: string;
  state: string;
  latitude: number;
  longitude: number;
};

/** What the services promise for a pincode or a position. */
export type DeliveryEstimate = {
  /** Quick delivery reaches the place. */
  qcServiceable: boolean;
  /** Days until standard delivery. */
  sla: number | string;
  /** The day of delivery, as it is shown. */
  edd: string;
  /** Only when asked for. */
  area_info?: AreaInfo[];
};
