import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type WebPageHandle = {
  /** Runs a script built with `pageScript`; it has no effect on third-party pages. */
  run: (script: string) => void;
  reload: () => void;
};

export type WebPageProps = {
  /** Initial URL. */
  uri: string;
  /** Accessibility label. */
  title: string;
  /** Sent with the first request, to first-party origins only. Ignored on web. */
  headers?: Record<string, string>;
  /** Script built with `pageScript`; runs after each first-party page loads. */
  script?: string;
  /** Called with each new URL. On web, cross-origin URLs are not reported. */
  onNavigate?: (url: string) => void;
  /**
   * Receives strings that first-party pages send with `(window.ReactNativeWebView ??
   * window.parent).postMessage(text, '*')`.
   */
  onMessage?: (text: string) => void;
  onLoad?: () => void;
  /** Called when loading fails, with the HTTP status if there was a response, else with Android's description. */
  onError?: (status?: number, description?: string) => void;
  /** Android: called with a URL whose scheme neither the view nor the phone opens. */
  onRefusedNavigation?: (url: string) => void;
  /** Android: lets the page scroll inside a parent scroll view. */
  nestedScrollEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<WebPageHandle>;
};
