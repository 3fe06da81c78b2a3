import { useState } from 'react';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { getRouteParams } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { logFailure } from '#/net';
import { Text } from '#/ui';
import { getGigAnalyticsApi } from '../analyticsApi';
import { GigFigures } from '../components/GigAnalyticsCard';
import { GigLinkButton } from '../components/GigLinkButton';
import { PayoutDetails } from '../components/PayoutDetails';
import { PayoutInvoice } from '../components/PayoutInvoice';
import { PayoutPage } from '../components/PayoutPage';
import { PayoutStyles } from '../components/PayoutStyles';
import type { GigAnalyticsItem } from '../types';

function GigInvoice({ creatorId, invoiceNumber, metainfo }: GigAnalyticsItem) {
  const styles = PayoutStyles(usePalette());
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  const [invoiceUrl, setInvoiceUrl] = useState(metainfo.paymentInvoiceUrl);
  const [hasFailed, setFailed] = useState(false);
  const [generate, isGenerating] = useSingleFlight(async () => {
    setFailed(false);
    try {
      setInvoiceUrl(await getGigAnalyticsApi.generateInvoice({ creatorId, invoiceNumber, jwtToken }));
    } catch (error) {
      logFailure('generate invoice', error);
      setFailed(true);
    }
  });

  if (invoiceUrl) return <PayoutInvoice url={invoiceUrl} />;
  return (
    <>
      <GigLinkButton
        title="Generate Invoice"
        showLoader={isGenerating}
        onPress={generate}
        style={styles.action}
      />
      {hasFailed && (
        <Text variant="textRegular12" role="alert" style={styles.error}>
          We could not generate the invoice. Please try again.
        </Text>
      )}
    </>
  );
}

export function GigsAnalyticsDetails() {
  const { params: item } = getRouteParams<'GigsAnalyticsDetails'>();
  if (!item) return <PayoutPage />;
  return (
    <PayoutPage>
      <Text variant="title3" accessibilityRole="header">
        {item.gigDetails.name}
      </Text>
      <GigFigures totalEarnings={item.earnings} totalClicks={item.metrics.clicks} />
      <PayoutDetails {...item} />
      <GigInvoice {...item} />
    </PayoutPage>
  );
}
