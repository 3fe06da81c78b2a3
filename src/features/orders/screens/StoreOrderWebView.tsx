/*
 * Shows the invoice of one store bill in a web view, signed in to the site and with the download
 * hooks added to the page. The bill number from the route goes into the address, the message
 * handling and the hooks alike. Load errors become alerts, and a retry goes through reopen from
 * useInvoicePage.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { View } from 'react-native';
import { getRouteParams, goBack } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { useSiteLogin } from '#/features/support/useSiteLogin';
import { webOrigin } from '#/net/settings';
import { showAlert } from '#/platform/showAlert';
import { NavHeader, WebPage, WebViewScreenStyles } from '#/ui';
import { downloadHooksScript } from '../invoice/pageScripts';
import { useInvoicePage } from '../invoice/useInvoicePage';

export function StoreOrderWebView() {
  const styles = WebViewScreenStyles(usePalette());
  const navigation = useNavigation();
  const billNo = getRouteParams<'StoreOrderWebView'>().params?.billNo ?? '';
  // Encoding keeps a bill number with special characters in one parameter: "A/1&2" is sent as
  // "A%2F1%262", where a bare "&" would cut it short.
  const url = `${webOrigin}/invoice/web-view?bill_no=${encodeURIComponent(billNo)}&display=true`;
  const { key, reopen, pageProps } = useInvoicePage(url, { billNo });
  const { headers, script } = useSiteLogin(pageProps.ref);

  /** The web view whose connection error was shown. Android can still end its process, which is an error again. */
  const failedKey = useRef<number>(undefined);

  function onError(status?: number, description = 'The page did not load') {
    // A status means that the server did answer, so the shopper is only told. This branch does not
    // touch failedKey, so each such error shows an alert.
    if (status) {
      const message = `Server returned error ${status}. Please check if the invoice server is running.`;
      return showAlert('Server Error', message, [{ text: 'OK' }]);
    }
    // Without this check, a second error of the same web view would put another alert over the
    // first.
    if (failedKey.current === key) return;
    failedKey.current = key;
    const lines = [
      'Unable to load invoice page. Please check:',
      '',
      `1. Server is running at ${webOrigin}`,
      '2. Network connection is available',
      `3. Bill number "${billNo}" exists`,
      '',
      `Error: ${description}`,
      `URL: ${url}`,
    ];
    // Focus is checked when the button is pressed, as another screen may have come to the front
    // while the alert was open.
    showAlert('Connection Error', lines.join('\n'), [
      { text: 'Retry', onPress: reopen },
      { text: 'Go Back', onPress: () => navigation.isFocused() && goBack() },
    ]);
  }

  return (
    <View style={styles.container}>
      <NavHeader headerTitle="Store Invoice" headerRight={false} />
      <View style={styles.containerWithHeader}>
        <WebPage
          key={key}
          {...pageProps}
          title="Store invoice"
          headers={headers}
          script={downloadHooksScript({ billNo, searchAgainAfter: [2000] }) + script}
          onError={onError}
          style={styles.container}
        />
      </View>
    </View>
  );
}
