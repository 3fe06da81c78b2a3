import { useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { isOwnPage, ownOrigins } from '#/core/utils/ownSite';
import type { WebPageProps } from './types';

/** Everything but taking the app's own place. */
const foreign = 'allow-scripts allow-same-origin allow-forms allow-popups allow-downloads';

/** What a page on this app's own origin shows of itself; nothing for all others. */
function inside(frame: HTMLIFrameElement | null) {
  try {
    const page = frame?.contentWindow as (Window & typeof globalThis) | null | undefined;
    const url = page?.location.href;
    if (!page || !url || url === 'about:blank') return undefined;
    const [visit] = page.performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
    return { page, url, status: visit?.responseStatus ?? 200 };
  } catch {
    return undefined;
  }
}

function run(frame: HTMLIFrameElement | null, text: string) {
  const found = inside(frame);
  if (!found) return;
  const script = found.page.document.createElement('script');
  script.textContent = text;
  found.page.document.body.append(script);
  script.remove();
}

/** The same page in a frame of the browser. */
export function WebPage({
  uri,
  title,
  script,
  onNavigate,
  onMessage,
  onLoad,
  onError,
  style,
  ref,
}: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [visit, setVisit] = useState(0);
  const latest = useLatest({ onMessage, onError });
  const isAddress = /^https?:\/\//i.test(uri);

  const reload = useCallback(() => setVisit((count) => count + 1), []);
  useImperativeHandle(ref, () => ({ run: (text) => run(frame.current, text), reload }), [reload]);

  useEffect(() => {
    if (!isAddress) latest.current.onError?.();
  }, [isAddress, latest]);

  useEffect(() => {
    const hear = ({ source, origin, data }: MessageEvent) => {
      const isHeard = source === frame.current?.contentWindow && ownOrigins.includes(origin);
      if (isHeard && typeof data === 'string') latest.current.onMessage?.(data);
    };
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, [latest]);

  const loaded = () => {
    const found = inside(frame.current);
    if (found) {
      if (found.status >= 400) return onError?.(found.status);
      onNavigate?.(found.url);
      if (script) run(frame.current, script);
    } else {
      // A frame does not say whether it shows another site or the browser's own page about a failure.
      fetch(uri, { method: 'HEAD', mode: 'no-cors' }).catch(() => latest.current.onError?.());
    }
    onLoad?.();
  };

  if (!isAddress) return null;
  return (
    <iframe
      key={visit}
      ref={frame}
      src={uri}
      title={title}
      sandbox={isOwnPage(uri) ? undefined : foreign}
      onLoad={loaded}
      style={{ border: 0, width: '100%', height: '100%', ...(StyleSheet.flatten(style) as object) }}
    />
  );
}
