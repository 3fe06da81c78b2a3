import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';
import { isOwnPage } from '#/core/utils/ownSite';
import { openAddress } from '#/platform/openAddress';
import type { WebPageProps } from './types';

/** Blocks `javascript:` URLs and other apps' custom schemes. */
const allowedSchemes = /^(https?|about):/i;
/** Opened in the phone's dialler or mail app. */
const contactSchemes = /^(tel|mailto):/i;

/** Embedded web page. */
export function WebPage({
  uri,
  title,
  headers,
  script,
  onNavigate,
  onMessage,
  onLoad,
  onError,
  onRefusedNavigation,
  nestedScrollEnabled,
  style,
  ref,
}: WebPageProps) {
  const view = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({
    run: (text) => view.current?.injectJavaScript(text),
    reload: () => view.current?.reload(),
  }));
  return (
    <WebView
      ref={view}
      source={{ uri, headers: isOwnPage(uri) ? headers : undefined }}
      accessibilityLabel={title}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => {
        const isAllowed = allowedSchemes.test(url);
        if (contactSchemes.test(url)) openAddress(url);
        else if (!isAllowed) onRefusedNavigation?.(url);
        return isAllowed;
      }}
      onNavigationStateChange={({ url }) => onNavigate?.(url)}
      onLoad={({ nativeEvent: { url } }) => {
        if (script && isOwnPage(url)) view.current?.injectJavaScript(script);
        onLoad?.();
      }}
      onMessage={({ nativeEvent: { url, data } }) => {
        if (isOwnPage(url)) onMessage?.(data);
      }}
      onError={({ nativeEvent }) => onError?.(undefined, nativeEvent.description)}
      onHttpError={({ nativeEvent }) => onError?.(nativeEvent.statusCode)}
      // Android may end the page's process, for example while the camera app is open. The view then stays blank.
      onRenderProcessGone={() => onError?.()}
      nestedScrollEnabled={nestedScrollEnabled}
      style={style}
    />
  );
}
