import { getRouteParams } from '#/core/navigation';
import { ErrorScreen, errorScreenTypes, Text } from '#/ui';
import { CreatorsHeader } from '../components/CreatorsHeader';
import { PayoutDetails } from '../components/PayoutDetails';
import { PayoutInvoice } from '../components/PayoutInvoice';
import { PayoutPage } from '../components/PayoutPage';

const title = 'INVOICE';

export function PayoutRedeemSuccessPage() {
  const { params: result } = getRouteParams<'PayoutRedeemSuccessPage'>();
  if (!result) return <PayoutPage title={title} />;
  if ('kycNotCompleted' in result)
    return (
      <CreatorsHeader title={title}>
        <ErrorScreen type={errorScreenTypes.kycNotCompleted} />
      </CreatorsHeader>
    );

  const { payoutReference, payoutAmount, metainfo } = result;
  return (
    <PayoutPage title={title}>
      <Text variant="textBold14" accessibilityRole="header">
        {payoutReference ? 'Payment Link Generated' : 'We couldn’t generate a payment link'}
      </Text>
      <Text variant="textRegular12">
        {payoutReference
          ? 'Tap the link to redeem your earnings via your preferred payment mode — UPI, card, or bank.'
          : 'The payable amount is lower than the TDS due, the remaining tax will be adjusted in your next payout.'}
      </Text>
      <PayoutDetails {...result} payoutAmount={Math.max(payoutAmount, 0)} />
      {!!metainfo.paymentInvoiceUrl && <PayoutInvoice url={metainfo.paymentInvoiceUrl} />}
    </PayoutPage>
  );
}
