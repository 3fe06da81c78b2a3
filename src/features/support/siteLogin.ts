import { updateLocalStorageItem } from '#/core/storage';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { pageScript } from '#/ui/atoms/WebPage/pageScript';

/** What the app writes into the storage of the shop's own web pages. */
export const siteLoginKeys = ['authToken', 'user', 'isFromApp', 'shopify_user_id'];

/** Writes the login into an own page's storage, then tells the page that it is there and which display mode is on. */
export const siteLoginScript = (values: { token: string; userId: string; mode: string }) =>
  pageScript(
    `({ token, userId, mode }) => {
      try {
        for (const key of ['authToken', 'user']) {
          if (token) localStorage.setItem(key, token);
          else localStorage.removeItem(key);
        }
        localStorage.setItem('isFromApp', 'true');
        localStorage.setItem('shopify_user_id', userId);
      } catch {}
      dispatchEvent(new CustomEvent('quelto:app', { detail: { mode } }));
    }`,
    values,
  );

/** For a page that is open while the display mode changes. */
export const siteModeScript = (mode: string) =>
  pageScript("(detail) => dispatchEvent(new CustomEvent('quelto:mode', { detail }))", mode);

/** Records whose login the pages hold ("" for nobody's), so that `SiteLoginCleaner` knows after a restart too. */
export const setSiteLoginOwner = (userId: string) =>
  updateLocalStorageItem(keysOfAsyncStorage.app, keysOfAsyncStorage.siteLoginOwner, userId);
