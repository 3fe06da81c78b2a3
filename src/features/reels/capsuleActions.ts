import { navigate } from '#/core/navigation';
import type { AppDispatch } from '#/core/store';
import { navigationRoutes } from '#/core/vocabulary';
import { logPromotionChoice } from '#/features/home/promotions';
import { navigateToPLP2 } from '#/features/listing/openListing';
import type { ProductSummary } from '#/features/listing/types';
import { logFailure } from '#/net';
import { ReelsApi } from './reelsApi';
import {
  fetchQueltoItCapsules,
  fetchQueltoItCapsulesFailure,
  fetchQueltoItCapsulesSuccess,
} from './reelsSlice';
import type { CapsuleId, CapsuleRecord, MediaEventName } from './types';

export const logTag = 'QueltoIt';
/** Capsules in one block of the grid, and in each of its requests. */
export const gridBlockSize = 9;

type FetchOptions = {
  limit?: number;
  /** A capsule that must be on the page. */
  includeId?: CapsuleId;
  /** The page replaces the list. */
  refetch?: boolean;
};

/** Loads the next capsules into the store. Resolves, never rejects, to whether that succeeded. */
export async function handleFetchQueltoItCapsules(
  dispatch: AppDispatch,
  { limit, includeId, refetch = false }: FetchOptions = {},
) {
  dispatch(fetchQueltoItCapsules());
  try {
    const data = await ReelsApi.fetchQueltoItData(limit, includeId !== undefined, includeId);
    dispatch(fetchQueltoItCapsulesSuccess({ data, request: { refetch } }));
    return true;
  } catch (error) {
    logFailure(fetchQueltoItCapsules.type, error);
    dispatch(fetchQueltoItCapsulesFailure());
    return false;
  }
}

/** Fire and forget: a failure changes nothing on screen. */
export function postClick(capsule: CapsuleRecord, event: MediaEventName) {
  ReelsApi.updateMediaClickStream({
    reference_id: capsule.id,
    media_type: 'collection',
    event,
    media_url: capsule.media_url,
    thumbnail_url: capsule.thumbnail_url,
    products: capsule.pinned_product_ids.map((product) => product.shopify_product_id),
  }).catch((error) => logFailure('media click stream', error));
}

const minInventory = 20;
const maxRowLength = 8;
const isWellStocked = (product: ProductSummary) => product.total_inventory >= minInventory;

/** The products shown with a capsule, each once. */
export function productsOf({ pinned_product_ids, plp_product_ids }: CapsuleRecord) {
  const stocked = [...pinned_product_ids, ...plp_product_ids].filter(isWellStocked);
  return [...new Map(stocked.map((each) => [each.shopify_product_id, each])).values()].slice(0, maxRowLength);
}

/** The position is part of the key, because a capsule can be in the list twice. */
export const capsuleKey = (capsule: CapsuleRecord, index: number) => `${capsule.id}-${index}`;

export const promotionOf = (
  layout: 'DiscoverReels' | 'Discover',
  widget: string,
  capsule: CapsuleRecord,
) => ({
  name: `${layout}_${widget}_${capsule.cta || capsule.value}`,
  slot: widget,
});

/** Opens the capsule's listing, if it has one, headed by the products worn. */
export function openCapsuleListing(
  { type, cta, value, filters, pinned_product_ids }: CapsuleRecord,
  promotion: ReturnType<typeof promotionOf>,
  dispatch: AppDispatch,
) {
  const pinnedProducts = pinned_product_ids.filter(isWellStocked);
  if (type) navigateToPLP2({ key: type, title: cta, value, filters, pinnedProducts, dispatch });
  logPromotionChoice(promotion);
}

export const openProduct = (product: ProductSummary) =>
  navigate(navigationRoutes.PDP, { productId: product.shopify_product_id });
