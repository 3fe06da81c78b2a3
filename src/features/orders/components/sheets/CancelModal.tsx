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
  closeModal: () => void;
  onConfirm: () => void;
};

/** Confirms a cancellation, a return or an exchange. */
export function CancelModal({ type = 'cancel', productId, ...sheet }: Props) {
  const fee = useAppSelector((state) => state.orderDetails.returnFees[productId ?? '']?.data);
  return (
    <ConfirmSheet
      height={vs(230)}
      title={(type === 'return' && fee?.return_confirm_string) || questions[type]}
      confirmTitle={stringConstants.yes}
      cancelTitle={stringConstants.no}
      {...sheet}
    />
  );
}
