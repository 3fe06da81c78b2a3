import { logFailure } from '#/net/log';
import { openUrl } from './openUrl';

/** Scheme allowlist: a URL from a server or link must not run code or open another app's custom scheme. */
const mayOpen = /^(https?|tel|mailto|geo):/i;

/** Opens a URL in the browser, dialler, mail or maps app; resolves to whether it opened. */
export async function openAddress(url: string): Promise<boolean> {
  try {
    if (!mayOpen.test(url)) throw new Error('not an address that may be opened');
    await openUrl(url);
    return true;
  } catch (error) {
    logFailure('open address', error);
    return false;
  }
}
