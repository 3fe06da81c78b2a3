import { useEffect } from 'react';
import { useAppSelector } from '#/core/store';
import { setSiteLoginOwner, siteLoginScript } from './siteLogin';

/** The `WebPage` props that give the shop's own pages the shopper's login. Every screen with such a page uses it. */
export function useSiteLogin(injectJavaScript = true) {
  const token = useAppSelector((state) => state.login.loginAccessToken);
  const userId = useAppSelector((state) => state.global.userId);
  const mode = useAppSelector((state) => state.theme.mode);

  useEffect(() => {
    if (userId) setSiteLoginOwner(userId);
  }, [userId]);

  return {
    headers: token ? { Authorization: `Bearer ${token}` } : undefined,
    script: injectJavaScript ? siteLoginScript({ token, userId, mode }) : undefined,
  };
}
