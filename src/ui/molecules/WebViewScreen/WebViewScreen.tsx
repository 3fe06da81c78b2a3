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
  /** Initial URL; later changes are ignored. */
  uri: string;
  /** Called when the page redirects to a first-party URL or the shopper closes it. */
  handleSetOpenSimpl: () => void;
};

/** Full-screen third-party page, such as a pay-later provider's. */
export function WebViewScreen({ uri, handleSetOpenSimpl }: WebViewScreenProps) {
  const palette = usePalette();
  const styles = WebViewScreenStyles(palette);
  const [address] = useState(uri);
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');

  const handleNavigationStateChange = (url: string) => {
    // In local development the provider's pages share the shop's origin.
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
          // After the first load, the page handles HTTP errors such as a wrong code itself.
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
