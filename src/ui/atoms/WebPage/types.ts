import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type WebPageHandle = {
  /** Runs a script, made by `pageScript`, if the page in view is one of the retailer's own. */
  run: (script: string) => void;
  reload: () => void;
};

export type WebPageProps = {
  /** Where it starts; it then goes where its links lead. */
  uri: string;
  /** What the page is, for screen readers. */
  title: string;
  /** Goes with the first request, to the retailer's own sites only. A browser sends none. */
  headers?: Record<string, string>;
  /** Made by `pageScript`; runs in each page of the retailer's own when it has loaded. */
  script?: string;
  /** Each address that it comes to. A browser hides those of other sites. */
  onNavigate?: (url: string) => void;
  /**
   * What a page of the retailer's own says to the app:
   * `(window.ReactNativeWebView ?? window.parent).postMessage(text, '*')`.
   */
  onMessage?: (text: string) => void;
  onLoad?: () => void;
  /** It could not be loaded; with the site's own answer where there was one, such as 404. */
  onError?: (status?: number) => void;
  /** Android: drags stay with the page, not with a scroll view around it. */
  nestedScrollEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<WebPageHandle>;
};
