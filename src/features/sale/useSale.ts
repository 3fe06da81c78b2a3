import { useEachMinute } from '#/core/hooks/useEachMinute';
import { type RootState, useAppSelector } from '#/core/store';
import { convertToUTC, getXHoursBeforeDate } from '#/core/utils/dates';
import { hour, indianOffset } from '#/core/utils/timeUnits';
import { DateType } from '#/features/home/types';

type SaleTimes = {
  saleStartDate: string;
  saleEndDate: string;
  earlyAccessHour: number | null;
  preSaleHour: number | null;
};

/** The sale phase at `now`, for a club member or a non-member. */
export function saleWindow(sale: SaleTimes, isXUser: boolean, now = Date.now()) {
  const indianNow = now + indianOffset;
  // A time that is missing or unreadable is NaN, and every comparison with it is false.
  const start = Date.parse(sale.saleStartDate);
  const end = Date.parse(sale.saleEndDate);
  const isWithin = (hoursBefore: number) => start - hoursBefore * hour <= indianNow && indianNow <= start;

  const isSaleActive = start <= indianNow && indianNow <= end;
  const isEarlyAccess = isXUser && isWithin(sale.earlyAccessHour || 24);
  return {
    isXUser,
    isSaleActive,
    isSaleEnded: indianNow > end,
    isEarlyAccess,
    isPreSale: !isEarlyAccess && isWithin(sale.preSaleHour || 48),
    isSaleLive: isSaleActive || isEarlyAccess,
  };
}

/** `saleWindow` for the current time and shopper, kept up to date. */
export function useSale() {
  const sale = useAppSelector((state) => state.SaleHome);
  const isXUser = useAppSelector((state) => state.global.isXUser);
  return useEachMinute(() => saleWindow(sale, isXUser));
}

/** The moment from which this shopper may buy; members of the club are let in early. */
export function saleOpening({ SaleHome, global }: RootState) {
  const { saleStartDate: start, earlyAccessHour } = SaleHome;
  if (Number.isNaN(Date.parse(start))) return undefined;
  return convertToUTC(global.isXUser ? getXHoursBeforeDate(start, earlyAccessHour || 24) : start);
}

/** The countdown on the sale's tiles: to the moment from which this shopper may buy, then to the sale's end. */
export function useSaleCountdown() {
  const opening = useAppSelector(saleOpening);
  const end = useAppSelector((state) => state.SaleHome.saleEndDate);
  const { isSaleLive } = useSale();
  if (!opening) return undefined;
  return isSaleLive && end
    ? { endDate: convertToUTC(end), dateType: DateType.END_DATE }
    : { endDate: opening, dateType: DateType.START_DATE };
}
