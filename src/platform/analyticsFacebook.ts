import { type EventParams, recordEvent } from './analyticsRecord';

/** Stands in for Facebook App Events. Whoever has the retailer's account puts its calls here. */
export const facebookAppEvents = {
  logEvent(name: string, params: EventParams) {
    recordEvent('facebook', name, params);
  },
  logPurchase(amount: number, currency: string, params: EventParams) {
    recordEvent('facebook', 'purchase', { ...params, amount, currency });
  },
};
