import { setIsNotificationNudgeDisplayedInSession } from '#/core/globalSlice';
import { getLocalStorageItem, setLocalStorageItem, setMultiItemToLocalStorage } from '#/core/storage';
import type { AppDispatch } from '#/core/store';
import { day } from '#/core/utils/timeUnits';
import { orDefault } from '#/net/shape';

export type NudgeScreen = 'profile' | 'orders';

/** Stored history of the notification prompt. */
type NudgeRecord = Partial<{
  /** Opportunities to prompt so far, whether used or skipped. */
  notificationDisabledSession: number;
  isDisplayedOnProfile: boolean;
  isDisplayedOnOrders: boolean;
  /** Set to 3 after the last prompt of a cycle. */
  displayedTimes: number;
  /** When the pause after the last showing began. */
  lastDisplayTime: string | null;
  notificationEnabled: boolean;
}>;

const storageKey = 'notification';
/** The first opportunities are skipped, so that new users are not prompted at once. */
const skippedChances = 2;
const showings = 3;
const pauseInDays = 30;

const daysSince = (time: string) => Math.floor((Date.now() - Date.parse(time)) / day);

async function readRecord() {
  const record = (await getLocalStorageItem<NudgeRecord>(storageKey)) ?? {};
  const time = orDefault(record.lastDisplayTime, '');
  return {
    used: orDefault(record.notificationDisabledSession, 0),
    displayedTimes: orDefault(record.displayedTimes, 0),
    lastDisplayTime: Date.parse(time) ? time : null,
    isDisplayedOnProfile: record.isDisplayedOnProfile === true,
    isDisplayedOnOrders: record.isDisplayedOnOrders === true,
  };
}

/**
 * Whether to show the notification prompt now. It shows on the profile, once on an orders page and again on
 * the profile; after a pause the cycle restarts.
 */
export async function shouldShowNotificationNudge(
  screen: NudgeScreen,
  dispatch: AppDispatch,
): Promise<boolean> {
  const { used, displayedTimes, lastDisplayTime, isDisplayedOnProfile, isDisplayedOnOrders } =
    await readRecord();

  const recordChance = (fields: NudgeRecord = {}) =>
    void setMultiItemToLocalStorage(storageKey, { ...fields, notificationDisabledSession: used + 1 });
  const muteForSession = () => dispatch(setIsNotificationNudgeDisplayedInSession(true));
  const show = (fields: NudgeRecord) => {
    recordChance(fields);
    muteForSession();
    return true;
  };

  if (used < skippedChances) {
    recordChance();
    muteForSession();
    return false;
  }
  if (lastDisplayTime && daysSince(lastDisplayTime) >= pauseInDays) {
    setLocalStorageItem(storageKey, {
      isDisplayedOnProfile: false,
      isDisplayedOnOrders: false,
      displayedTimes: 0,
      notificationDisabledSession: 0,
      lastDisplayTime: null,
    } satisfies NudgeRecord);
    return false;
  }
  if (displayedTimes === showings && !lastDisplayTime) {
    recordChance({ lastDisplayTime: new Date().toISOString() });
    return false;
  }
  if (screen === 'orders') return !isDisplayedOnOrders && show({ isDisplayedOnOrders: true });
  if (isDisplayedOnProfile && displayedTimes === showings) return false;
  if (isDisplayedOnProfile && isDisplayedOnOrders) return show({ displayedTimes: showings });
  return !isDisplayedOnProfile && !isDisplayedOnOrders && show({ isDisplayedOnProfile: true });
}

/** Remembers that notifications were switched on through the app. */
export const handleEnabledNotification = () =>
  setMultiItemToLocalStorage(storageKey, { notificationEnabled: true } satisfies NudgeRecord);
