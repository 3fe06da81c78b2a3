/*
 * Shows the support chat in a web view, below a full header or an overlay one. `chatAddress` turns
 * the route's parameters into the address, `useSiteLogin` supplies further props for the page, and
 * `useLiveChat` turns the page's messages into a live-chat flag, a leave action and the popup's
 * props. The status chooses between spinner, page and error screen. Another link that arrives
 * while the screen is open starts a new visit, unless a live chat is active.
 */
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { getRouteParams } from '#/core/navigation';
import { useAppStore, usePalette } from '#/core/store';
import { isOwnPage } from '#/core/utils/ownSite';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { clearWebViewParams } from '#/features/account/webViewSlice';
import {
  ErrorScreen,
  errorScreenTypes,
  IconButton,
  NavHeader,
  TextButton,
  WebPage,
  type WebPageHandle,
  WebViewScreenStyles,
} from '#/ui';
import { chatAddress } from '../chatAddress';
import { BackPopup } from '../components/BackPopup';
import { useLiveChat } from '../useLiveChat';
import { useSiteLogin } from '../useSiteLogin';

/**
 * Both wrappers are `box-none`, so touches beside the buttons reach the page underneath.
 */
function OverlayHeader({ canEndChat, onLeave }: { canEndChat: boolean; onLeave: () => void }) {
  const palette = usePalette();
  const styles = WebViewScreenStyles(palette);
  return (
    <View pointerEvents="box-none" style={[styles.overlayHeader, { boxShadow: undefined, elevation: 0 }]}>
      <View pointerEvents="box-none" style={[styles.headerContent, { justifyContent: 'space-between' }]}>
        <IconButton
          accessibilityLabel="Go back"
          svgIconProps={{ name: svgIconsName.ChevronLeftSvg }}
          onPress={onLeave}
        />
        {canEndChat && (
          <TextButton
            variant="text"
            title="End Chat"
            titleVariant="textBold12"
            textColor={palette.tertiaryColor}
            onPress={onLeave}
          />
        )}
      </View>
    </View>
  );
}

export function WebViewScreenChatBot() {
  const { dispatch, getState } = useAppStore();
  const palette = usePalette();
  const styles = WebViewScreenStyles(palette);
  const { params: route } = getRouteParams<'WebViewScreenChatBot'>();
  // The parameters are a copy, so a link ignored during a live chat changes neither the header nor
  // the injected script. `visit` is the key of the page: going from 0 to 1 mounts a new web view
  // even if the address is the same.
  const [{ params, visit }, setShown] = useState({ params: { ...route }, visit: 0 });
  // Worked out on the first render only, from a plain read of the store. Clearing the requested
  // page later therefore does not move the open chat.
  const [address, setAddress] = useState(() => chatAddress(params, getState().webView.webViewParams));
  // A failure unmounts the page, and a retry mounts it again by going back to 'loading'. `onLoad`
  // leaves 'failed' as it is, so a load reported after an error does not hide the error screen.
  const [status, setStatus] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const page = useRef<WebPageHandle>(null);
  const login = useSiteLogin(page, params.injectJavaScript);
  const { isLiveChatActive, onMessage, leave, popup } = useLiveChat(page);

  // A link can ask for another page while this screen is open. It does not end a live chat.
  const [asked, setAsked] = useState(route);
  // The state is set while rendering, so React starts over with the new address before it shows
  // the old one. `asked` must change even for an ignored link, or the condition would stay true
  // and the render would repeat without end. It also means that such a link is not opened once the
  // chat ends.
  if (route !== asked) {
    setAsked(route);
    if (!isLiveChatActive) {
      setShown({ params: { ...route }, visit: visit + 1 });
      setAddress(chatAddress(route, getState().webView.webViewParams));
      setStatus('loading');
    }
  }

  // The requested page is forgotten when the screen closes, so that a later visit does not open it
  // again.
  useEffect(() => () => void dispatch(clearWebViewParams()), [dispatch]);

  /** Another site becomes the source, so that a reload cannot send it the login header. */
  const onNavigate = (url: string) => {
    // An address such as 'about:blank' fails the first test, and an own page leaves the source
    // unchanged.
    if (/^https?:/.test(url) && !isOwnPage(url)) setAddress(url);
  };

  return (
    <View style={styles.container}>
      {params.useOverlay ? (
        <OverlayHeader canEndChat={isLiveChatActive} onLeave={leave} />
      ) : (
        <NavHeader
          headerTitle={stringConstants.CustomerSupport}
          headerRight={false}
          leftIconProps={{ onPress: leave }}
          headerRightSmallButton={isLiveChatActive ? 'End Chat' : ''}
          onPressHeaderRightSmallButton={leave}
        />
      )}
      <View style={params.useOverlay ? styles.webviewOverlayWrapper : styles.containerWithHeader}>
        {status === 'failed' ? (
          <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={() => setStatus('loading')} />
        ) : (
          <WebPage
            key={visit}
            ref={page}
            uri={address}
            title="Customer support"
            {...login}
            onNavigate={onNavigate}
            onMessage={onMessage}
            onLoad={() => setStatus((last) => (last === 'failed' ? last : 'loaded'))}
            onError={() => setStatus('failed')}
            style={styles.container}
          />
        )}
        {status === 'loading' && (
          <View pointerEvents="none" style={styles.loadingContainer}>
            <ActivityIndicator color={palette.primaryText} />
          </View>
        )}
      </View>
      <BackPopup {...popup} />
    </View>
  );
}
