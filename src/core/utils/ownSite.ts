import { webHosts, webOrigin } from '#/net/settings';

/**
 * The retailer's own origins. Only their pages may receive the shopper's identity or send requests to the
 * app.
 */
export const ownOrigins = [webOrigin, ...webHosts.map((host) => `https://${host}`)];

/**
 * Accepts a full URL or a bare origin, which is what Android reports for a web view's messages.
 * Relies on the standard `URL` that Expo installs; React Native's own only matches patterns.
 */
export function isOwnPage(url: string) {
  try {
    const { protocol, host } = new URL(url);
    // Not `origin`: a "blob:" URL has the origin of the URL inside it.
    return ownOrigins.includes(`${protocol}//${host}`);
  } catch {
    return false;
  }
}
