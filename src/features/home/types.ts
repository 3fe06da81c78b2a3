/** Who sees a tile, by membership of the club. */
export const XVisibility = { X_ONLY: 'x_only', NON_X_ONLY: 'non_x_only', ALL: 'all' } as const;
export type XVisibility = (typeof XVisibility)[keyof typeof XVisibility];

/** What a tile's countdown counts to. */
export const DateType = { START_DATE: 'start_date', END_DATE: 'end_date', NONE: 'none' } as const;
export type DateType = (typeof DateType)[keyof typeof DateType];

/** A merchandising tile: a slide of a carousel, a category card or a banner. */
export type PromoTile = {
  id: number | string;
  position: number;
  x_visibility: XVisibility;
  /** What kind of listing it opens, or "feature" for a page of the app named by `value`. */
  type: string;
  value: string;
  name?: string;
  cta?: string;
  title?: string;
  /** Further filters of the listing that it opens. */
  filters?: Record<string, string>;
  media_type: 'image' | 'gif' | 'video';
  media_url?: string;
  /** Shown until the video has loaded. */
  thumbnail_url?: string;
  /** Used where there is no `media_url`. */
  image?: string;
  is_sale_banner?: boolean;
  sale_end_time?: string;
  date_type?: DateType;
};

export type MessageBar = { type?: 'flip' | 'crawl'; promo?: string[] };

/** The day's settings of quick delivery. */
export type QuickDeliveryInfo = {
  start_time?: string;
  end_time?: string;
  eligibleDistanceInKm?: number;
  shipping_fee?: { x: number; non_x: number };
  banner_url?: string;
  unavailable_banner_url?: string;
  description?: string[];
  unavailable_reason?: string[];
  info?: string[];
};

export type HomeBanners = { top: PromoTile[]; bottom: PromoTile[]; quick_com_info: QuickDeliveryInfo | null };

/** Version thresholds of the update prompt, for one platform. */
export type AppUpdate = { hard?: { update_version?: string }; soft?: { update_version?: string } };
