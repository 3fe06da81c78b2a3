import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { getLocalStorage } from '#/core/storage';
import { useAppSelector } from '#/core/store';
import { ownOrigins } from '#/core/utils/ownSite';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { setSiteLoginOwner, siteLoginKeys } from '../siteLogin';

const html = `<script>
  const found = ${JSON.stringify(siteLoginKeys)}.filter((key) => localStorage.getItem(key) !== null);
  for (const key of found) localStorage.removeItem(key);
  ReactNativeWebView.postMessage(found.length ? 'removed' : 'clean');
</script>`;

const storedOwner = () => getLocalStorage<string>(keysOfAsyncStorage.app, keysOfAsyncStorage.siteLoginOwner);

/**
 * Removes a former shopper's login from the storage of the shop's own web pages, and their responses from the web
 * views' common cache. Only a page of an origin can reach that origin's storage, so a hidden one is loaded for each in
 * turn; `baseUrl` gives it the origin without a request.
 */
export function SiteLoginCleaner() {
  const userId = useAppSelector((state) => state.global.userId);
  const [origins, setOrigins] = useState<string[]>([]);
  const view = useRef<WebView>(null);
  const run = useRef({ owner: '', hasRemoved: false });

  useEffect(() => {
    storedOwner().then((owner) => {
      if (!owner || owner === userId) return;
      run.current = { owner, hasRemoved: false };
      setOrigins(ownOrigins);
    });
  }, [userId]);

  async function next(result: string) {
    if (result !== 'clean') run.current.hasRemoved = true;
    view.current?.clearCache?.(true);
    setOrigins(origins.slice(1));
    // The web view writes its storage to disk some seconds later, and loses a removal if the app is killed first.
    // The owner therefore stays recorded until a later run finds nothing.
    if (origins.length > 1 || run.current.hasRemoved) return;
    if ((await storedOwner()) === run.current.owner) setSiteLoginOwner('');
  }

  if (!origins.length) return null;
  return (
    <View aria-hidden style={styles.hidden}>
      <WebView
        key={origins[0]}
        ref={view}
        testID="site-login-cleaner"
        source={{ html, baseUrl: `${origins[0]}/` }}
        onMessage={({ nativeEvent }) => next(nativeEvent.data)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  hidden: { position: 'absolute', width: 1, height: 1, opacity: 0, pointerEvents: 'none' },
});
