import { getRouteParams } from '#/core/navigation';
import { HangTight } from '#/features/checkout/components/PaymentWaiting';
import { useCreateCreatorOrder } from '../useCreateCreatorOrder';
import { useCreatorsCopy } from '../useCreatorsCopy';

export function CreatorsPaymentPending() {
  const copy = useCreatorsCopy();
  useCreateCreatorOrder(getRouteParams<'CreatorsPaymentPending'>().params ?? {});
  return <HangTight message={copy.creators_gig_plp_payment_pending_text} />;
}
