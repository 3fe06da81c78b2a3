import type { XVisibility } from '#/features/home/types';

/** One card of the shop tab; it opens a listing. */
export type ShopCard = {
  category: string;
  image_url: string;
  /** Kind and value of the listing. */
  key: string;
  value: string;
  filters?: Record<string, string>;
  /** Chips that the card is listed under. */
  super_category?: string[];
  position: number;
  x_visibility: XVisibility;
};

/** The shop tab's cards and the order of its chips. */
export type ShopList = { data: ShopCard[]; category_rank: Record<string, number> };
