import { Platform } from 'react-native';
import { getLocalStorageItem, setLocalStorageItem } from '#/core/storage';
import { hour } from '#/core/utils/timeUnits';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { afterShown, splashTime } from '#/platform/afterShown';
import { showAlert } from '#/platform/showAlert';
import { checkoutTexts } from './checkoutTexts';

const { payment } = keysOfAsyncStorage;
type KeptPayment = { advice: string; startedAt: number };

let isUnderWay = false;
let stopWaiting: (() => void) | undefined;

/** Keeps what to advise should the app be ended before the verdict. */
export function keepPayment(advice: string) {
  // A browser's tabs share the storage: one that opens now would take the payment for lost.
  if (Platform.OS === 'web') return;
  isUnderWay = true;
  setLocalStorageItem(payment, { advice, startedAt: Date.now() } satisfies KeptPayment);
}

export function forgetPayment() {
  isUnderWay = false;
  setLocalStorageItem(payment, null);
}

/**
 * Android can end the app while the shopper pays in the bank's. With a location that is allowed "Only this time", it does
 * so after a minute. They must not pay again before they know.
 */
export function tellOfLostPayment() {
  // Android can also throw away the window alone, and the app starts again beside its payment or this wait.
  stopWaiting?.();
  stopWaiting = afterShown(splashTime, async () => {
    const kept = await getLocalStorageItem<Partial<KeptPayment>>(payment);
    if (isUnderWay || !kept?.advice) return;
    forgetPayment();
    if (Date.now() - (kept.startedAt ?? 0) < hour) showAlert(checkoutTexts.unconfirmed, kept.advice);
  });
}
