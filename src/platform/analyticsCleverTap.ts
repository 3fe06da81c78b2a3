import { type EventParams, recordEvent } from './analyticsRecord';

/** Stub for CleverTap; the SDK calls go here once the retailer's account is available. */
export const cleverTap = {
  initializeInbox() {},
  recordEvent(name: string, properties: EventParams) {
    recordEvent('clevertap', name, properties);
  },
  /** Records a purchase: order details and line items. */
  recordChargedEvent(details: EventParams, items: EventParams[]) {
    recordEvent('clevertap', 'charged', { ...details, items });
  },
  /** Identifies the shopper after sign-in. */
  onUserLogin(profile: EventParams) {
    recordEvent('clevertap', 'user_login', profile);
  },
  /** Updates the shopper's profile. */
  profileSet(profile: EventParams) {
    recordEvent('clevertap', 'profile_set', profile);
  },
};
