import { useEachMinute } from '#/core/hooks/useEachMinute';
import { useAppSelector } from '#/core/store';
import { isTimeInRange } from '#/core/utils/dates';

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Whether quick delivery is open at this time of day, with the day's settings. */
export function useQuickService() {
  const quickComInfo = useAppSelector((state) => state.home.homeStaticBanners.quick_com_info);
  const isQcAvailable = useEachMinute(() => {
    if (!quickComInfo?.start_time || !quickComInfo.end_time) return false;
    const now = new Date();
    const time = `${twoDigits(now.getHours())}:${twoDigits(now.getMinutes())}`;
    return isTimeInRange(time, quickComInfo.start_time, quickComInfo.end_time);
  });
  return { isQcAvailable, quickComInfo };
}
