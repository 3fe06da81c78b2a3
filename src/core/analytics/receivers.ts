import { adminApiBaseUrl, apiEndPoints, logFailure, send } from '#/net';
import { cleverTap } from '#/platform/analyticsCleverTap';
import { facebookAppEvents } from '#/platform/analyticsFacebook';
import { firebaseAnalytics } from '#/platform/analyticsFirebase';
import type { EventParams } from '#/platform/analyticsRecord';

// Fire and forget: failures are only logged, or a kit's error could hide a paid order.

export async function addFirebaseEvent(name: string, params: EventParams = {}) {
  try {
    await firebaseAnalytics.logEvent(name, params);
  } catch (error) {
    logFailure(`Failed to log ${name} event`, error);
  }
}

export async function addFirebaseScreen(name: string) {
  try {
    await firebaseAnalytics.logScreenView({ screen_name: name, screen_class: name });
  } catch (error) {
    logFailure(`Failed to log ${name} event`, error);
  }
}

export function callCleverTap(call: (kit: typeof cleverTap) => void) {
  try {
    call(cleverTap);
  } catch (error) {
    logFailure('CleverTap call failed', error);
  }
}

export const addClevertapEvent = (name: string, properties: EventParams = {}) =>
  callCleverTap((kit) => kit.recordEvent(name, properties));

export function logFacebookEvent(name: string, params: EventParams = {}) {
  try {
    if (!name) throw new Error('Event name is required');
    facebookAppEvents.logEvent(name, params);
  } catch (error) {
    logFailure('Failed to log Facebook event', error);
  }
}

export function logFacebookPurchase(amount: number, currency: string, params: EventParams = {}) {
  try {
    facebookAppEvents.logPurchase(amount, currency, params);
  } catch (error) {
    logFailure('Failed to log Facebook purchase event', error);
  }
}

/** A completed order as reported to the retailer's marketing service. */
export type PurchaseConversion = {
  actionSource: 'app';
  /** The order number; deduplicates the purchase across sources. */
  eventId: string;
  eventName: 'Purchase';
  /** The product ids of the order's lines, as a JSON array of strings. */
  productId: string;
  /** Number of order lines. */
  quantity: number;
  currency: 'INR';
  value: number;
  extinfo_version: 'a2' | 'i2';
  app_data: {
    app_version: string;
    application_tracking_enabled: true;
    advertiser_tracking_enabled: true;
    extinfo: [appVersion: string, platform: string];
  };
  x_info: { is_active: boolean; phone: string; x_coins: number; amount_saved: number };
};

export async function trackPurchaseEvent(purchase: PurchaseConversion, jwtToken: string | null) {
  try {
    await send({
      method: 'POST',
      url: apiEndPoints.CAPIEndpoint,
      baseUrl: adminApiBaseUrl,
      params: purchase,
      jwtToken,
    });
  } catch (error) {
    logFailure('Failed to track purchase event', error);
  }
}
