/** Where an order can go to, as the services keep it for a customer. */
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
  /** Some records name the state so. */
  state?: string;
  zip: string;
  default: boolean;
  /** Only of addresses that were saved with a pin on the map. */
  lat?: number | null;
  long?: number | null;
};
