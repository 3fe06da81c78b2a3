import type { ProductSummary } from '#/features/listing/types';

export type CapsuleId = number | string;

/** One look of the feed: a video or an image, and the products worn in it. The service calls it a collection. */
export type CapsuleRecord = {
  id: CapsuleId;
  /** The title. */
  cta: string;
  /** Kind, value and filters of the capsule's listing; an empty `type` means that it has none. */
  type: string;
  value: string;
  filters: Record<string, unknown>;
  /** Anything but "video" is shown as an image. */
  media_type: string;
  media_url: string;
  thumbnail_url: string;
  /** The products worn. Both lists hold whole products, despite their names. */
  pinned_product_ids: ProductSummary[];
  plp_product_ids: ProductSummary[];
  engagement_metrics: { likes: number; shares: number };
  /** Shown when the counts from `engagement_metrics` are 0. */
  likes?: number;
  shares?: number;
};

export type CapsuleFeedRequest = {
  limit: number;
  /** Comma-separated ids to leave out; paging rests on these alone. */
  viewed_ids: string;
  /** Asks for `collection_id` to be on the page, viewed or not. */
  include?: boolean;
  collection_id?: CapsuleId;
};

export type CapsuleFeedPage = { collections: CapsuleRecord[]; lastKey: CapsuleId | null };

/** The stored record of what this device was served. */
export type CapsuleViewedState = {
  lastCollectionId: CapsuleId | null;
  /** Oldest first. */
  viewedIds: CapsuleId[];
  /** When the list was last started, in epoch ms. */
  lastRefreshTime: number;
};

export type MediaEventName = 'likes' | 'shares' | 'product_clicks' | 'view_through';

export type MediaClickEvent = {
  reference_id: CapsuleId;
  media_type: 'collection';
  event: MediaEventName;
  media_url: string;
  thumbnail_url: string;
  /** Ids of the pinned products. */
  products: number[];
};

export type DiscoverRoute = {
  /** Index in `queltoItCapsules` of the feed's first page. */
  startAt?: number;
  /** Starts the feed at the capsule `collectionId`. */
  isFromDeepLinking?: boolean;
  collectionId?: CapsuleId;
};
