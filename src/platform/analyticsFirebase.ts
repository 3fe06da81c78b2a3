import { type EventParams, recordEvent } from './analyticsRecord';

/** Stands in for Firebase Analytics. Whoever has the retailer's account puts its calls here. */
export const firebaseAnalytics = {
  async logEvent(name: string, params: EventParams) {
    recordEvent('firebase', name, params);
  },
  async logScreenView(params: { screen_name: string; screen_class: string }) {
    recordEvent('firebase', 'screen_view', params);
  },
};
