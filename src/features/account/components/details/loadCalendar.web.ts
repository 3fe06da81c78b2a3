/**
 * On the web a dynamic import, which bundlers can split off.
 */
export const loadCalendar = () => import('./Calendar');
