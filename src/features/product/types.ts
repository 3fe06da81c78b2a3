/** A store that holds a size. */
export type StockPoint = { lat: number; lon: number; omni_inventory: number; quick_com_inventory: number };

/** One size of a product. */
export type SizeVariant = {
  /** A letter size, a number as text, or null for a product of one size. */
  size: string | null;
  variant_id: number | string;
  inventory_quantity: number;
  /** What the online network can ship. */
  total_omni_inventory: number;
  location_info: StockPoint[];
  /** Quick-delivery stock within reach of the shopper; worked out on the phone. */
  total_quick_com_inventory?: number;
};
