import type { TaskTools } from '#/core/store';
import { hasBagGrown } from '#/features/cart/seenBag';
import { showAlert } from '#/platform/showAlert';
import { returnToBag } from './checkoutNavigation';
import { checkoutTexts } from './checkoutTexts';

/**
 * For each step on from the bag. If more is in it, or to pay, than the shopper has seen there, the bag comes to the front
 * and says so. The next press there goes on.
 */
export function isBagAsSeen(store: Pick<TaskTools, 'getState'>) {
  if (!hasBagGrown(store)) return true;
  returnToBag();
  showAlert(checkoutTexts.checkBag, checkoutTexts.bagGrown);
  return false;
}
