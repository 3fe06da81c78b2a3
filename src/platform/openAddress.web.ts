import { logFailure } from '#/net/log';

/** Scheme allowlist: a URL from a server or link must not run code or open another app's custom scheme. */
const mayOpen = /^(https?|tel|mailto|geo):/i;

/** Opens a URL in a new tab. The browsers inside messengers have none, so there it takes the shop's place. */
export async function openAddress(url: string): Promise<boolean> {
  if (!mayOpen.test(url)) {
    logFailure('open address', new Error('not an address that may be opened'));
    return false;
  }
  const tab = /^http/i.test(url) ? window.open(url, '_blank') : null;
  if (tab) tab.opener = null;
  else window.location.assign(url);
  return true;
}
