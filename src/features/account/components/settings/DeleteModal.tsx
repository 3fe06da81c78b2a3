import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { navigate } from '#/core/navigation';
import { endSession } from '#/core/session';
import { dispatchAndWait, useAppStore } from '#/core/store';
import { vs } from '#/core/theme';
import { navigationRoutes, stringConstants } from '#/core/vocabulary';
import { refusalMessage } from '#/net';
import { showAlert } from '#/platform/showAlert';
import { deleteUser } from '../../loginSlice';
import { NumberedLine } from '../NumberedLine';
import { ConfirmSheet, type SheetProps } from './ConfirmSheet';
import { useLosses } from './useLosses';

const points = [
  'You will lose access to your order history, saved details, wishlist, reward points, and any other account-related information upon deletion.',
  'Any pending orders, refunds, exchanges, or grievances will not be accessible once the account is deleted.',
  'QUELTO reserves the right to refuse or delay deletion in case of unresolved issues such as pending orders, shipments, cancellations, or any other service-related matters.',
  'New User Coupons may not be extended if an account is created using the same mobile number or ID.',
];

export function DeleteModal({ showModal, closeModal }: SheetProps) {
  const { dispatch, getState } = useAppStore();
  const { losses, isAsking } = useLosses(showModal);

  const [handleDelete, isDeleting] = useSingleFlight(async () => {
    const outcome = await dispatchAndWait(
      dispatch,
      deleteUser({ jwtToken: getState().login.loginAccessToken }),
    );
    if (outcome.status === 'failure') {
      const reason =
        refusalMessage(outcome.error) ??
        'You are still logged in. Please check your connection and try again.';
      showAlert('Could not delete your account', reason);
    }
    // A press on the reopened page has the outcome of the first, which has ended the session by now.
    if (outcome.status !== 'success' || !getState().global.userId) return;
    closeModal();
    dispatch(endSession('deleted'));
    navigate(navigationRoutes.Home);
    showAlert('Account Deleted', 'Your account has been successfully deleted.');
  });

  return (
    <ConfirmSheet
      showModal={showModal}
      closeModal={closeModal}
      height={vs(440 + 24 * losses.length)}
      title={stringConstants.deleteModalTitle}
      confirmTitle={stringConstants.delete}
      cancelTitle={stringConstants.keep}
      onConfirm={handleDelete}
      isPreparing={isAsking}
      isBusy={isDeleting}
    >
      {[...losses, ...points].map((point, index) => (
        <NumberedLine key={point} item={point} index={index} />
      ))}
    </ConfirmSheet>
  );
}
