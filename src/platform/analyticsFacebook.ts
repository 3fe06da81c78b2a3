import { type EventParams, recordEvent } from './analyticsRecord';

/** Stub for Facebook App Events; the SDK calls go here once the retailer's account is available. */
export const facebookAppEvents = {
  logEvent(name: string, params: EventParams) {
    recordEvent('facebook', name, params);
  },
  logPurchase(amount: number, currency: string, params: EventParams) {
    recordEvent('facebook', 'purchase', { ...params, amount, currency });
  },
};
