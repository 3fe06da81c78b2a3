import { useCallback, useEffect, useRef, useState } from 'react';
import { getLocalStorage, setLocalStorage } from '#/core/storage';
import { useAppSelector } from '#/core/store';
import { day } from '#/core/utils/timeUnits';
import { incrementTooltipCount, shouldShowTooltip } from '#/core/utils/tooltips';
import { keysOfAsyncStorage, navigationRoutes, stringConstants } from '#/core/vocabulary';
import type { ClubStatus } from '#/features/cart/types';
import { logFailure } from '#/net/log';
import { isTabSheetOpen } from './tabs';
import { useRouteName } from './useRouteName';

const activation = 'activateQueltoX';
const activationShowings = 3;
const { xCoinsTooltip } = keysOfAsyncStorage;

/** The profile tab's tooltip for a club member or an eligible shopper. */
function hintFor({ is_eligible, is_active, coins_balance }: ClubStatus) {
  if (!is_eligible) return undefined;
  if (!is_active) return { about: 'activation', text: stringConstants.activateNow };
  if (!coins_balance || coins_balance < 0) return undefined;
  return { about: 'coins', text: `Yay! You've ${coins_balance} coins in your wallet` };
}

/** Returns whether the tooltip is due and, if so, records it as shown. */
async function claimShowing(about: string): Promise<boolean> {
  if (about === 'activation') {
    if (!(await shouldShowTooltip(activation, activationShowings))) return false;
    await incrementTooltipCount(activation);
    return true;
  }
  const last = Number(await getLocalStorage(xCoinsTooltip, xCoinsTooltip));
  if (Date.now() - (last || 0) < day) return false;
  await setLocalStorage(xCoinsTooltip, xCoinsTooltip, String(Date.now()));
  return true;
}

/** The profile tab's tooltip, shown at most once per app session. */
export function useProfileTooltip() {
  const club = useAppSelector((state) => state.cart.xEligibility);
  const isSheetOpen = useAppSelector(isTabSheetOpen);
  // There it would hide the words on "Add to bag".
  const isOnProductPage = useRouteName() === navigationRoutes.PDP;
  const [isDue, setDue] = useState(false);
  const [isOver, setOver] = useState(false);
  // Serialises the checks, so that each showing is counted once.
  const queue = useRef(Promise.resolve());
  useEffect(() => {
    const hint = hintFor(club);
    if (!hint) return;
    queue.current = queue.current
      .then(async () => {
        if (await claimShowing(hint.about)) setDue(true);
      })
      .catch((error) => logFailure('tooltip', error));
  }, [club]);
  return {
    text: hintFor(club)?.text,
    /** Stays true for the rest of the run. */
    isDue,
    isShown: isDue && !isOver && !isSheetOpen && !isOnProductPage,
    onEnd: useCallback(() => setOver(true), []),
  };
}
