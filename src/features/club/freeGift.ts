import { getRemoteConfigData } from '#/core/remoteConfig';
import { dispatchAndWait, type TaskTools } from '#/core/store';
import { parseJSON } from '#/core/utils';
import { imgUrls } from '#/core/vocabulary';
import { putLine } from '#/features/cart/bagChanges';
import { fetchFreeGiftProductList, fetchWalletBalance } from '#/features/cart/cartSlice';
import type { ListingBanner } from '#/features/listing/types';
import type { SizeVariant } from '#/features/product/types';
import { stringsOf } from '#/net/shape';

function getStreaksGiftPLP(isUnlocked: boolean) {
  const texts = parseJSON<{ unlock?: unknown; lock?: unknown }>(getRemoteConfigData('StreaksGiftPLP'));
  return stringsOf(isUnlocked ? texts?.unlock : texts?.lock);
}

export const giftBanner = (isLocked: boolean): ListingBanner => ({
  title: isLocked ? 'UNLOCK FREE GIFT' : 'FREE GIFT',
  desc: getStreaksGiftPLP(!isLocked),
  data: [{ media_type: 'image', media_url: imgUrls.streaksGiftPLP }],
  height: 140,
  flipDuration: 1000,
  flipTimer: 3000,
});

/** The club status names the gifts, so it is fetched first if it has not arrived. */
export async function fetchGifts({ dispatch, getState }: TaskTools) {
  const giftIds = () => getState().cart.xEligibility.streak_gift_ids;
  const jwtToken = getState().login.loginAccessToken;
  if (!giftIds().length) await dispatchAndWait(dispatch, fetchWalletBalance({ jwtToken }));
  await dispatchAndWait(dispatch, fetchFreeGiftProductList({ productIds: giftIds() }));
}

/** Resolves to whether the gift is in the bag. The bag's own task stores the variant as the gift. */
export async function moveToBag(store: TaskTools, productId: number | string, variant: SizeVariant) {
  if (!(await putLine(store, productId, variant))) return false;
  // Picked a second time: a line of several units would be charged in full.
  const units = store.getState().cart.unitsByVariant[Number(variant.variant_id)];
  return units > 1 ? putLine(store, productId, variant, 1) : true;
}
