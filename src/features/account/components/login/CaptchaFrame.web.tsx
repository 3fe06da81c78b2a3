/*
 * Runs the captcha page in a sandboxed iframe and passes its text messages to the caller.
 */
import { useEffect, useRef } from 'react';
import { type CaptchaFrameProps, captchaPage } from './captchaPage';

export function CaptchaFrame({ endpoint, onMessage }: CaptchaFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useEffect(() => {
    // A sandboxed frame has no origin, so its messages are recognised by their source.
    const receive = ({ source, data }: MessageEvent) => {
      if (source === frame.current?.contentWindow && typeof data === 'string') onMessage(data);
    };
    window.addEventListener('message', receive);
    // A new `onMessage` replaces the listener, so messages reach the caller's latest function, and
    // unmounting leaves none behind.
    return () => window.removeEventListener('message', receive);
  }, [onMessage]);
  return (
    <iframe
      ref={frame}
      title="Security check"
      tabIndex={-1}
      sandbox="allow-scripts"
      srcDoc={captchaPage(endpoint)}
    />
  );
}
