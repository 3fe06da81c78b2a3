/*
 * Previews an invoice in an embedded web page and offers the same address as a download. The two
 * work separately: the button sits outside the failure switch, so the invoice can still be
 * downloaded when the preview does not load.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { usePalette } from '#/core/store';
import { LoadFailed, WebPage } from '#/ui';
import { downloadFile } from '../downloadFile';
import { GigLinkButton } from './GigLinkButton';
import { PayoutStyles } from './PayoutStyles';

/** The invoice page and its download button. */
export function PayoutInvoice({ url }: { url: string }) {
  const styles = PayoutStyles(usePalette());
  // A failure removes the web page from the tree. Clearing the flag on retry mounts a new one, and
  // that is what loads the address again.
  const [hasFailed, setFailed] = useState(false);
  // The event is logged as the download starts, so it counts attempts, including ones that fail.
  // The promise is returned so the hook can follow the download and keep the button's loader on
  // until it settles.
  const [download, isDownloading] = useSingleFlight(() => {
    addFirebaseEvent(eventName.cp_payment_download_invoice);
    return downloadFile(url);
  });
  return (
    <>
      {hasFailed ? (
        <LoadFailed message="We could not load the invoice." onRetry={() => setFailed(false)} />
      ) : (
        <View style={styles.invoice}>
          <WebPage uri={url} title="Invoice" onError={() => setFailed(true)} nestedScrollEnabled />
        </View>
      )}
      <GigLinkButton
        title="Download Invoice"
        showLoader={isDownloading}
        onPress={download}
        style={styles.action}
      />
    </>
  );
}
