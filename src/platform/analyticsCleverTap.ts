import { type EventParams, recordEvent } from './analyticsRecord';

/** Stands in for CleverTap. Whoever has the retailer's account puts its calls here. */
export const cleverTap = {
  initializeInbox() {},
  recordEvent(name: string, properties: EventParams) {
    recordEvent('clevertap', name, properties);
  },
  /** A purchase, with its order as a whole and its lines. */
  recordChargedEvent(details: EventParams, items: EventParams[]) {
    recordEvent('clevertap', 'charged', { ...details, items });
  },
  /** Introduces the shopper who has just signed in. */
  onUserLogin(profile: EventParams) {
    recordEvent('clevertap', 'user_login', profile);
  },
  /** Adds to what is known of the shopper. */
  profileSet(profile: EventParams) {
    recordEvent('clevertap', 'profile_set', profile);
  },
};
