import { type EventParams, recordEvent } from './analyticsRecord';

/** Stub for Firebase Analytics; the SDK calls go here once the retailer's account is available. */
export const firebaseAnalytics = {
  async logEvent(name: string, params: EventParams) {
    recordEvent('firebase', name, params);
  },
  async logScreenView(params: { screen_name: string; screen_class: string }) {
    recordEvent('firebase', 'screen_view', params);
  },
};
