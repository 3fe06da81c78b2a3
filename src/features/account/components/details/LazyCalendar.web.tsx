/*
 * Keeps the calendar behind a dynamic import on the web.
 */
import { deferred } from '#/ui/deferred.web';

export const LazyCalendar = deferred(async () => (await import('./Calendar')).Calendar);
