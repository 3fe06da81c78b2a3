import { recordLog } from '#/core/analytics';
import type { AppDispatch } from '#/core/store';
import { webDomains, webHosts } from '#/net/settings';
import { navigateTo } from './appLinks';
import { parseLink } from './link';
import { navigationFromCom } from './webLinks';

export { navigateToWebView } from './login';
export { generateProductSlug } from './productSlug';
export { handleQuickAction } from './quickActions';
export { fetchSlugsData, navigationFromCom } from './webLinks';

const webShop = [webHosts[0], webDomains[0]];

/**
 * Opens what a link leads to. Nothing happens for one that leads nowhere. `started` settles when the shop that the
 * app starts with has loaded: only then can a link that started the app take the shopper into another one.
 */
export function navigateHandler(
  text: string | null | undefined,
  dispatch: AppDispatch,
  started: Promise<unknown> = Promise.resolve(),
) {
  if (!text) return;
  // The query of a link may say who it was sent to.
  recordLog('deep-link', text.split('?')[0]);
  const link = parseLink(text);
  if (!link) return;
  if (webShop.includes(link.host)) return void navigationFromCom(link, dispatch, started);
  navigateTo(link, dispatch);
}
