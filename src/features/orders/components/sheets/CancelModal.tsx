import { useAppSelector } from '#/core/store';
import { vs } from '#/core/theme';
import { stringConstants } from '#/core/vocabulary';
import { ConfirmSheet } from '#/features/account/components/settings/ConfirmSheet';
import type { PendingAction } from '../../useAfterSales';

const questions = {
  cancel: 'This will cancel your entire order. Are you sure you want to cancel?',
  return: 'Are you sure you want to proceed with the return?',
  exchange: 'Are you sure you want to proceed with the exchange?',
};

type Props = {
  showModal: boolean;
  type?: PendingAction['type'];
  productId: number | null;
  quantity?: number;
  closeModal: () => void;
  onConfirm: () => void;
};

/** Confirms a cancellation, a return or an exchange. */
export function CancelModal({ type = 'cancel', productId, quantity = 1, ...sheet }: Props) {
  const fee = useAppSelector((state) => state.orderDetails.returnFees[productId ?? '']?.data);
  const question = (type === 'return' && fee?.return_confirm_string) || questions[type];
  const scope = type !== 'cancel' && quantity > 1 && `The ${quantity} pieces go back together.`;
  return (
    <ConfirmSheet
      height={vs(230)}
      title={[scope, question].filter(Boolean).join(' ')}
      confirmTitle={stringConstants.yes}
      cancelTitle={stringConstants.no}
      {...sheet}
    />
  );
}
