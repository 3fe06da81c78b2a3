import { getRemoteConfigData } from '#/core/remoteConfig';
import { dispatchAndWait, type TaskTools } from '#/core/store';
import { parseJSON } from '#/core/utils';
import { imgUrls } from '#/core/vocabulary';
import { canBeGift, changeBag, putLine, removeLine, succeeded } from '#/features/cart/bagChanges';
import { fetchCartItem, fetchFreeGiftProductList, fetchWalletBalance } from '#/features/cart/cartSlice';
import { selectCartTotals } from '#/features/cart/prices';
import type { SelectedProduct } from '#/features/cart/types';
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

/**
 * Puts the gift into the bag in place of a former one that is free. Resolves to whether it is there. The bag's own task
 * stores the variant as the gift.
 */
export const moveToBag = (store: TaskTools, product: SelectedProduct, variant: SizeVariant) =>
  changeBag(store, () => putGift(store, product, variant));

async function putGift(store: TaskTools, product: SelectedProduct, variant: SizeVariant) {
  const { dispatch, getState } = store;
  // The lines may not be loaded yet, and another device may have changed them.
  const request = fetchCartItem({ jwtToken: getState().login.loginAccessToken, refetch: true });
  const outcome = await dispatchAndWait(dispatch, request);
  if (!succeeded(outcome, 'Not in your bag yet', product.productTitle)) return false;

  const { giftLine, pricedLines } = selectCartTotals(getState());
  if (giftLine?.product_variant_id === Number(variant.variant_id)) return true;
  const advice = 'You are buying this size. Please choose another size or gift.';
  if (!canBeGift(store, variant, advice) || !(await putLine(store, product, variant))) return false;
  const former = pricedLines.find((each) => each.isFree);
  if (former) await removeLine(store, former.line);
  return true;
}
