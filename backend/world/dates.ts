import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { indianOffset } from '#/core/utils/timeUnits';

dayjs.extend(utc);

/** Formats a time as an Indian clock shows it, whatever the server's time zone. `format` is a Day.js pattern. */
export const inIndia = (time: number, format: string) => dayjs.utc(time + indianOffset).format(format);

/** "5 March 2025". */
export const longDate = (time: number) => inIndia(time, 'D MMMM YYYY');

export const isoTime = (time: number) => new Date(time).toISOString();
