/*
 * Shows a page in an iframe and offers the same handle and callbacks as the native view. What it
 * can do depends on the frame's origin: a same-origin page can be inspected, scripted and checked
 * for its HTTP status, while for others a separate request merely detects network failure.
 * Messages arrive through a listener on the app's window.
 */
import { useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { isOwnPage, ownOrigins } from '#/core/utils/ownSite';
import type { WebPageProps } from './types';

/** Sandbox for third-party pages; omits top navigation so that they cannot replace the app. */
const thirdPartySandbox = 'allow-scripts allow-same-origin allow-forms allow-popups allow-downloads';

/** Window, URL and HTTP status of a same-origin frame; undefined for a cross-origin one. */
function inspectFrame(frame: HTMLIFrameElement | null) {
  // Reading `location.href` of a cross-origin frame throws, and the catch turns that into
  // undefined. A blank or absent page gives the same result.
  try {
    const page = frame?.contentWindow as (Window & typeof globalThis) | null | undefined;
    const url = page?.location.href;
    if (!page || !url || url === 'about:blank') return undefined;
    const [visit] = page.performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
    // Browsers that do not report `responseStatus` are taken as having loaded the page normally.
    return { page, url, status: visit?.responseStatus ?? 200 };
  } catch {
    return undefined;
  }
}

function run(frame: HTMLIFrameElement | null, text: string) {
  const found = inspectFrame(frame);
  if (!found) return;
  // Created in the frame's document so that it runs with that page's globals. An inline script
  // executes as it is appended, so it can be removed at once.
  const script = found.page.document.createElement('script');
  script.textContent = text;
  found.page.document.body.append(script);
  script.remove();
}

/** Embedded web page, rendered in an iframe. */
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
  // Serves as the iframe's key: raising it mounts a new frame, which loads `uri` again rather than
  // the page the user had reached.
  const [visit, setVisit] = useState(0);
  const latest = useLatest({ onMessage, onError });
  const isHttpUrl = /^https?:\/\//i.test(uri);

  const reload = useCallback(() => setVisit((count) => count + 1), []);
  useImperativeHandle(ref, () => ({ run: (text) => run(frame.current, text), reload }), [reload]);

  useEffect(() => {
    // Reported from an effect because a parent may set state in `onError`; nothing is rendered for
    // such a URL.
    if (!isHttpUrl) latest.current.onError?.();
  }, [isHttpUrl, latest]);

  useEffect(() => {
    const handleMessage = ({ source, origin, data }: MessageEvent) => {
      // Both checks are needed: `source` excludes other windows, and `origin` excludes a foreign
      // page to which this frame has navigated.
      const isTrusted = source === frame.current?.contentWindow && ownOrigins.includes(origin);
      if (isTrusted && typeof data === 'string') latest.current.onMessage?.(data);
    };
    window.addEventListener('message', handleMessage);
    return () => window.removeEventListener('message', handleMessage);
  }, [latest]);

  const handleLoad = () => {
    const found = inspectFrame(frame.current);
    if (found) {
      // A 404 page also fires `load`. Returning here reports 404 and skips `onNavigate`, the
      // script and `onLoad`.
      if (found.status >= 400) return onError?.(found.status);
      found.page.document.documentElement.style.scrollbarWidth = 'none';
      onNavigate?.(found.url);
      if (script) run(frame.current, script);
    } else {
      // A cross-origin iframe fires `load` even on a network error, so probe the URL separately.
      fetch(uri, { method: 'HEAD', mode: 'no-cors' }).catch(() => latest.current.onError?.());
    }
    // For a cross-origin page this runs before the probe settles, so `onError` may still follow.
    onLoad?.();
  };

  if (!isHttpUrl) return null;
  return (
    <iframe
      key={visit}
      ref={frame}
      src={uri}
      title={title}
      sandbox={isOwnPage(uri) ? undefined : thirdPartySandbox}
      onLoad={handleLoad}
      style={{ border: 0, width: '100%', height: '100%', ...(StyleSheet.flatten(style) as object) }}
    />
  );
}
