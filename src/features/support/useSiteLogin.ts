import { type RefObject, useEffect } from 'react';
import { useAppSelector } from '#/core/store';
import type { WebPageHandle } from '#/ui';
import { setSiteLoginOwner, siteLoginScript, siteModeScript } from './siteLogin';

/** The `WebPage` props that give the shop's own pages the shopper's login and display mode. Every screen with such a page uses it. */
export function useSiteLogin(page: RefObject<WebPageHandle | null>, injectJavaScript = true) {
  const token = useAppSelector((state) => state.login.loginAccessToken);
  const userId = useAppSelector((state) => state.global.userId);
  const mode = useAppSelector((state) => state.theme.mode);

  useEffect(() => {
    if (userId) setSiteLoginOwner(userId);
  }, [userId]);

  useEffect(() => page.current?.run(siteModeScript(mode)), [page, mode]);

  return {
    headers: token ? { Authorization: `Bearer ${token}` } : undefined,
    script: injectJavaScript ? siteLoginScript({ token, userId, mode }) : undefined,
  };
}
