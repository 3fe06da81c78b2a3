import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { day, indianOffset } from '#/core/utils/timeUnits';

dayjs.extend(utc);

/** Formats a time as an Indian clock shows it, whatever the server's time zone. `format` is a Day.js pattern. */
export const inIndia = (time: number, format: string) => dayjs.utc(time + indianOffset).format(format);

// The formats of every text that a shopper reads.

/** "March 5, 2025", as the app writes dates. */
export const longDate = (time: number) => inIndia(time, 'MMMM D, YYYY');

/** "March 5, 2025, 1:01 PM". */
export const longTime = (time: number) => inIndia(time, 'MMMM D, YYYY, h:mm A');

export const isoTime = (time: number) => new Date(time).toISOString();

/** The last moment of its Indian day, for a limit of which shoppers are told the day alone. */
export const endOfDay = (time: number) => time - ((time + indianOffset) % day) + day - 1;
