import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { usePalette } from '#/core/store';
import { isOwnPage } from '#/core/utils/ownSite';
import { providerPagesUrl } from '#/net/settings';
import { WebPage } from '#/ui/atoms/WebPage/WebPage';
import { ErrorScreen } from '#/ui/organisms/ErrorScreen/ErrorScreen';
import { errorScreenTypes } from '#/ui/organisms/ErrorScreen/errorScreens';
import { WebViewScreenStyles } from './WebViewScreenStyles';

export type WebViewScreenProps = {
  /** The address that is opened first; later ones are not followed. */
  uri: string;
  /** The page has handed the shopper back to the retailer's own site, or the shopper has closed it. */
  handleSetOpenSimpl: () => void;
};

/** A page of somebody else over the whole screen, such as that of a pay-later provider. */
export function WebViewScreen({ uri, handleSetOpenSimpl }: WebViewScreenProps) {
  const palette = usePalette();
  const styles = WebViewScreenStyles(palette);
  const [address] = useState(uri);
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');

  const handleNavigationStateChange = (url: string) => {
    // On one machine the provider's pages share the shop's origin.
    if (isOwnPage(url) && !url.startsWith(providerPagesUrl)) handleSetOpenSimpl();
  };
  return (
    <SafeAreaView style={styles.container}>
      {state === 'failed' ? (
        <ErrorScreen
          type={errorScreenTypes.notLoaded}
          onRetry={() => setState('loading')}
          onClose={handleSetOpenSimpl}
        />
      ) : (
        <WebPage
          uri={address}
          title="Payment"
          onNavigate={handleNavigationStateChange}
          onLoad={() => setState((last) => (last === 'failed' ? last : 'loaded'))}
          // Once it runs, an answer such as "wrong code" is the page's own matter.
          onError={(status) => setState((last) => (status && last === 'loaded' ? last : 'failed'))}
          style={styles.webview}
        />
      )}
      {state === 'loading' && (
        <View pointerEvents="none" style={styles.loadingContainer}>
          <ActivityIndicator color={palette.primaryText} />
        </View>
      )}
    </SafeAreaView>
  );
}
