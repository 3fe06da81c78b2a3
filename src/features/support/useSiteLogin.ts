import { type RefObject, useEffect } from 'react';
import { Platform } from 'react-native';
import { useAppDispatch, useAppSelector } from '#/core/store';
import { fetchProfileDetails } from '#/features/account/profileUpdateSlice';
import type { WebPageHandle } from '#/ui';
import { setSiteLoginOwner, siteLoginScript, siteModeScript } from './siteLogin';

/** The `WebPage` props that give the shop's own pages the shopper's login and display mode. Every screen with such a page uses it. */
export function useSiteLogin(page: RefObject<WebPageHandle | null>, injectJavaScript = true) {
  const dispatch = useAppDispatch();
  const token = useAppSelector((state) => state.login.loginAccessToken);
  const userId = useAppSelector((state) => state.global.userId);
  const mode = useAppSelector((state) => state.theme.mode);

  // A browser needs no record: `SiteLoginCleaner` finds the owner in the pages' storage, which the app shares there.
  useEffect(() => {
    if (userId && Platform.OS !== 'web') setSiteLoginOwner(userId);
  }, [userId]);

  // The services may have ended the login. A page cannot tell the app, the response to a request of its own does.
  useEffect(() => {
    if (token) dispatch(fetchProfileDetails({ jwtToken: token }));
  }, [dispatch, token]);

  useEffect(() => page.current?.run(siteModeScript(mode)), [page, mode]);

  return {
    headers: token ? { Authorization: `Bearer ${token}` } : undefined,
    script: injectJavaScript ? siteLoginScript({ token, userId, mode }) : undefined,
  };
}
