import { useEffect, useRef, useState } from 'react';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { parseMessage } from '#/features/support/parseMessage';
import { orDefault } from '#/net/shape';
import type { WebPageHandle } from '#/ui';
import { handleDownloadInvoice } from './downloadInvoice';
import { startDownloadScript } from './pageScripts';

type Options = {
  /** For a view of one bill: it names the file, and `reopen` returns to the first URL instead of the last. */
  billNo?: string;
  /** Receives every message other than a download request. */
  onOtherMessage?: (message: Record<string, unknown>) => void;
};

/** Drives a `WebPage` whose pages may request an invoice download. Render it with `key` and `pageProps`. */
export function useInvoicePage(firstUrl: string, { billNo, onOtherMessage }: Options) {
  const ref = useRef<WebPageHandle>(null);
  const [visit, setVisit] = useState({ firstUrl, uri: firstUrl, key: 0 });
  // Navigating to a screen that is already open only changes its parameters.
  if (visit.firstUrl !== firstUrl) setVisit({ firstUrl, uri: firstUrl, key: visit.key + 1 });
  const { uri, key } = visit;
  const lastUrl = useRef(firstUrl);
  const blankTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [download] = useSingleFlight(handleDownloadInvoice);

  useEffect(() => {
    lastUrl.current = firstUrl;
    return () => clearTimeout(blankTimer.current);
  }, [firstUrl]);

  /** A new web view rather than a reload, which would send the login header to whatever site is showing. */
  const reopen = () => setVisit((last) => ({ ...last, uri: lastUrl.current, key: last.key + 1 }));

  function onNavigate(url: string) {
    if (url.startsWith('blob:')) return;
    clearTimeout(blankTimer.current);
    if (url === 'about:blank') blankTimer.current = setTimeout(reopen, 1000);
    else if (billNo === undefined) lastUrl.current = url;
  }

  function onRefusedNavigation(url: string) {
    if (url.startsWith('blob:')) setTimeout(() => ref.current?.run(startDownloadScript), 100);
  }

  function onMessage(text: string) {
    const message = parseMessage(text);
    if (message.type !== 'DOWNLOAD_INVOICE') return onOtherMessage?.(message);
    const number = billNo || message.invoiceNumber || message.billNo || 'unknown';
    download(orDefault(message.htmlContent, ''), String(number));
  }

  return { key, reopen, pageProps: { ref, uri, onNavigate, onRefusedNavigation, onMessage } };
}
