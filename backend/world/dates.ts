import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { indianOffset } from '#/core/utils/timeUnits';

dayjs.extend(utc);

/** Formats a time as an Indian clock shows it, whatever the server's time zone. `format` is a Day.js pattern. */
export const inIndia = (time: number, format: string) => dayjs.utc(time + indianOffset).format(format);

// The formats of every text that a shopper reads.

/** "March 5, 2025", as the app writes dates. */
export const longDate = (time: number) => inIndia(time, 'MMMM D, YYYY');

/** "March 5, 2025, 1:01 PM". */
export const longTime = (time: number) => inIndia(time, 'MMMM D, YYYY, h:mm A');

export const isoTime = (time: number) => new Date(time).toISOString();
