import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import utc from 'dayjs/plugin/utc';
import { monthNames } from '#/core/vocabulary';
import { logFailure } from '#/net/log';
import { day, hour, indianOffset, minute, second } from './timeUnits';

dayjs.extend(utc);
dayjs.extend(relativeTime);

type DateLike = Date | string | number;

const week = 7 * day;

const writtenDate = new RegExp(`^(${monthNames.join('|')}) (\\d+), (\\d{4})$`, 'i');

/** Reads "December 28, 2026" and a space between date and time by itself, because Hermes parses neither. */
function readDate(value: DateLike): Date {
  if (typeof value !== 'string') return new Date(value);
  const text = value.trim();
  const [, month, dayOfMonth, year] = writtenDate.exec(text) ?? [];
  if (year) return new Date(Number(year), monthNames.indexOf(month.toUpperCase()), Number(dayOfMonth));
  return new Date(text.replace(/^(\d{4}-\d\d-\d\d) (?=\d)/, '$1T'));
}

/** Calendar days from today. Rounded, because daylight saving shifts midnight by an hour. */
const daysFromToday = (date: Date) =>
  Math.round((dayjs(date).startOf('day').valueOf() - dayjs().startOf('day').valueOf()) / day);

// Deliveries

export function getEDDText(days: number | string): string {
  if (Number(days) === 0) return 'Today';
  return Number(days) === 1 ? 'Tomorrow' : `${days} days`;
}

/** Days until a delivery date such as "December 20" or "December 20, 2026". */
export function getDaysDifference(text: string): number {
  if (text.includes(',')) return daysFromToday(readDate(text));
  const daysTo = (year: number) => daysFromToday(readDate(`${text}, ${year}`));
  const thisYear = new Date().getFullYear();
  const days = daysTo(thisYear);
  // In December, "January 3" means next year, not eleven months ago.
  return days < -182 ? daysTo(thisYear + 1) : days;
}

export const paymentEDDText = (text: string) => getEDDText(getDaysDifference(text));

/** How soon a drop goes live, in words. */
export function getDropsText(goLive: DateLike): string {
  const days = daysFromToday(readDate(goLive));
  if (days === 1) return 'tomorrow';
  if (days === 2) return 'in 2 days';
  return days > 2 ? 'soon' : '';
}

// Display formats

/** 03/05/2025 for the fifth of March. */
export const formatDate = (date: DateLike) => dayjs(readDate(date)).format('MM/DD/YYYY');

/** March 5, 2025 */
export const formatDate2 = (date: DateLike) => dayjs(readDate(date)).format('MMMM D, YYYY');

/** MARCH 05, 2025; empty for an invalid date. */
export function convertDateToMonthDDYYYY(value?: DateLike | null): string {
  const date = dayjs(value ? readDate(value) : null);
  return date.isValid() ? date.format('MMMM DD, YYYY').toUpperCase() : '';
}

/** 05/03/25 for the fifth of March. */
export const formatDateDDMMYY = (date: DateLike) => dayjs(readDate(date)).format('DD/MM/YY');

/** 5 March, 25, in local time, from a UTC timestamp. */
export const formatDateShort = (time: string | number) => dayjs.utc(time).local().format('D MMMM, YY');

export const getOneYearFromToday = () => {
  const today = new Date();
  return dayjs(new Date(today.getFullYear() + 1, today.getMonth(), today.getDate())).format('DD/MM/YYYY');
};

/** A message's time: the clock time today, then "Yesterday", then "3 days ago", then the date. */
export function formatTimestamp(text: string): string {
  const time = dayjs.utc(text).local();
  const now = dayjs();
  if (time.isSame(now, 'day')) return dayjs(readDate(text)).format('h:mm A');
  if (time.isSame(now.subtract(1, 'day'), 'day')) return 'Yesterday';
  return time.isAfter(now.subtract(7, 'day')) ? time.fromNow() : time.format('MMM D, YYYY');
}

export function formatTimestampRelative(text: string): string {
  const time = dayjs.utc(text);
  // The server's clock may be a little ahead of the phone's.
  const passed = Math.max(0, Date.now() - time.valueOf());
  if (passed < minute) return `${Math.floor(passed / second)}s ago`;
  if (passed < hour) return `${Math.floor(passed / minute)}m ago`;
  if (passed < day) return `${Math.floor(passed / hour)}h ago`;
  if (passed < week) return `${Math.floor(passed / day)}d ago`;
  if (passed < 52 * week) return `${Math.floor(passed / week)}w ago`;
  // 52 weeks are a day or two short of a year.
  return `${Math.max(1, dayjs.utc().diff(time, 'year'))}y ago`;
}

/** 5:30 PM, of the date's own time; "11:00 AM" where there is none. */
export function getTimeFromDate(text?: string | null): string {
  const date = dayjs(text && /^\d{4}-\d\d-\d\d/.test(text) ? readDate(text) : null);
  return date.isValid() ? date.format('h:mm A') : '11:00 AM';
}

// Timestamps

/** Whether a time, in seconds since the epoch, is in the future. */
export const compareWithCurrentTime = (seconds?: number | null) => Number(seconds) * second > Date.now();

export function getXHoursBeforeDate(text: string, hours = 24): string {
  try {
    return new Date(readDate(text).getTime() - hours * hour).toISOString();
  } catch (error) {
    logFailure('getXHoursBeforeDate', error);
    return new Date().toISOString();
  }
}

/** Converts a sale time (Indian time labelled as UTC) to real UTC. */
export const convertToUTC = (text: string) => new Date(readDate(text).getTime() - indianOffset).toISOString();

// Opening hours

/** "07:30" as 7.5 hours; 0 for invalid input. */
export function parseTimeString(text?: string | null): number {
  const [hours, minutes] = (text ?? '').split(':').map(Number);
  if (hours >= 0 && hours <= 23 && minutes >= 0 && minutes <= 59) return hours + minutes / 60;
  logFailure('time of day', `not a time: ${text}`);
  return 0;
}

/** Whether a time of day lies from `start` up to `end`, which may be past midnight. */
export function isTimeInRange(time: string, start: string, end: string): boolean {
  const [at, from, until] = [time, start, end].map(parseTimeString);
  return until < from ? at >= from || at < until : at >= from && at < until;
}
