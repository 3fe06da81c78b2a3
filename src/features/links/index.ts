import { recordLog } from '#/core/analytics';
import type { AppDispatch } from '#/core/store';
import { webDomains, webHosts } from '#/net/settings';
import { navigateTo } from './appLinks';
import { parseLink } from './link';
import { navigationFromCom } from './webLinks';

export { generateProductSlug } from './productSlug';
export { handleQuickAction } from './quickActions';
export { fetchSlugsData, navigationFromCom } from './webLinks';

const webShop = [webHosts[0], webDomains[0]];

/**
 * Opens a deep link; unknown links are ignored. `started` settles when the initial store has loaded: a launch link
 * must wait for that before it switches to another store. For a web link, resolves when its page is open.
 */
export function navigateHandler(
  text: string | null | undefined,
  dispatch: AppDispatch,
  started: Promise<unknown> = Promise.resolve(),
): Promise<void> | void {
  if (!text) return;
  // The query is not logged: it may identify the recipient.
  recordLog('deep-link', text.split('?')[0]);
  const link = parseLink(text);
  if (!link) return;
  if (webShop.includes(link.host)) return navigationFromCom(link, dispatch, started);
  navigateTo(link, dispatch);
}
