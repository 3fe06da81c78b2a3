import type { RouteParams } from '#/core/navigation';
import type { WebPage } from '#/features/account/webViewSlice';
import { webOrigin } from '#/net/settings';

/** The route's own URL if it has one; otherwise the page that was requested before the sign-in, or the chat bot. */
export function chatAddress(route: RouteParams['WebViewScreenChatBot'] = {}, requested?: WebPage | null) {
  const given = route.url || route.uri;
  if (given) return given;

  const { path, name, queryParams, additionalParams }: Partial<WebPage> = requested ?? {};
  const supportContext = additionalParams?.supportContext || route.supportContext;
  const query = new URLSearchParams({
    isMobile: 'true',
    ...queryParams,
    ...((additionalParams?.fromSupport || route.fromSupport) && { fromSupport: 'true' }),
    ...(supportContext && { supportContext }),
  });
  return `${webOrigin}/${path || 'chatbot'}${name ? `/${encodeURIComponent(name)}` : ''}?${query}`;
}
