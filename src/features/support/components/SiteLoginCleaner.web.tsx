import { useEffect } from 'react';
import { useAppSelector } from '#/core/store';
import { logFailure } from '#/net/log';
import { siteLoginKeys } from '../siteLogin';

/** In a browser the shop's pages share the app's storage, so the app removes their login itself. */
export function SiteLoginCleaner() {
  const userId = useAppSelector((state) => state.global.userId);
  useEffect(() => {
    try {
      if (localStorage.getItem('shopify_user_id') === userId) return;
      for (const key of siteLoginKeys) localStorage.removeItem(key);
    } catch (error) {
      logFailure('site storage', error);
    }
  }, [userId]);
  return null;
}
