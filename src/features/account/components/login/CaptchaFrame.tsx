import { WebView } from 'react-native-webview';
import { type CaptchaFrameProps, captchaPage } from './captchaPage';

/** Not `incognito`: on Android that clears the cookies of every web view in the app. */
export const CaptchaFrame = ({ endpoint, onMessage }: CaptchaFrameProps) => (
  <WebView
    source={{ html: captchaPage(endpoint), baseUrl: endpoint }}
    setSupportMultipleWindows={false}
    onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
  />
);
