import { pageScript } from '#/ui';

type DownloadHooks = {
  /** Without it, the page's own "bill_no" parameter is used. */
  billNo?: string;
  /** Leaves pages alone whose URL does not contain "invoice". */
  onlyOnInvoices?: boolean;
  /** Delays in ms of further searches for the download button, in case the page renders it anew. */
  searchAgainAfter: number[];
};

/** Turns every way in which a page may start its download into a "DOWNLOAD_INVOICE" message. */
export const downloadHooksScript = (options: DownloadHooks) =>
  pageScript(
    `({ billNo, onlyOnInvoices, searchAgainAfter }) => {
      if (onlyOnInvoices && !location.href.includes('invoice')) return;
      try {
        window.getInvoiceHTML = () =>
          document.getElementById('invoice-content')?.outerHTML ?? document.body.innerHTML;

        const download = () => {
          const number = billNo || new URLSearchParams(location.search).get('bill_no') || 'unknown';
          const htmlContent = window.getInvoiceHTML();
          const text = JSON.stringify({ type: 'DOWNLOAD_INVOICE', billNo: number, invoiceNumber: number, htmlContent });
          if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
          else window.parent.postMessage(text, location.origin);
        };
        const downloadInstead = (event) => {
          event.preventDefault();
          event.stopPropagation();
          download();
        };

        window.originalDownloadFunction ??= window.downloadInvoice;
        window.handleNativeDownload = window.downloadInvoice = window.handleDownload = download;
        URL.createObjectURL = () => {
          download();
          return 'data:text/plain,';
        };
        for (const owner of [window.jsPDF?.API, window.jsPDF?.prototype]) if (owner) owner.save = download;
        document.addEventListener(
          'click',
          (event) => event.target.closest?.('a[download][href^="blob:"]') && downloadInstead(event),
          true,
        );

        let nextSearch;
        const overrideDownloadButton = () => {
          clearTimeout(nextSearch);
          const withText = (pattern) =>
            [...document.querySelectorAll('button')].find((button) => pattern.test(button.textContent));
          const button =
            document.querySelector('button[onclick*="handleDownload"]') ??
            withText(/DOWNLOAD BILL/) ??
            withText(/Download/) ??
            document.querySelector('.download-button') ??
            document.querySelector('[class*="download"]') ??
            withText(/download/i);
          if (!button) return (nextSearch = setTimeout(overrideDownloadButton, 1000));
          const copy = button.cloneNode(true);
          // Assigning the property also replaces the handler of a cloned onclick attribute.
          copy.onclick = downloadInstead;
          button.replaceWith(copy);
        };
        if (document.readyState === 'loading') document.addEventListener('DOMContentLoaded', overrideDownloadButton);
        else overrideDownloadButton();
        for (const delay of searchAgainAfter) setTimeout(overrideDownloadButton, delay);
      } catch (error) {
        console.error(error);
      }
    }`,
    options,
  );

export const startDownloadScript = pageScript('() => window.handleNativeDownload?.()');

export const backKeyScript = pageScript('() => dispatchEvent(new Event("quelto:back"))');

/** Tells an account page that the shopper has come back to it. */
export const returnScript = pageScript('() => dispatchEvent(new Event("quelto:return"))');

/** Tells an account page that the app shows no header, and passes its window message "goBackToApp" on. */
export const accountPageScript = (fromProfile: boolean) =>
  pageScript(
    `(fromProfile) => {
      addEventListener('message', ({ data, origin }) => {
        if (origin !== location.origin || data?.action !== 'goBackToApp') return;
        const text = JSON.stringify({ action: 'goBackToApp', fromProfile });
        if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
        else window.parent.postMessage(text, location.origin);
      });
      try {
        localStorage.setItem('fromWebView', 'true');
        localStorage.setItem('isPostOrderWebView', 'true');
      } catch (error) {
        console.error(error);
      }
    }`,
    fromProfile,
  );
