import { navigate } from '#/core/navigation';
import { endSession } from '#/core/session';
import { useAppStore } from '#/core/store';
import { vs } from '#/core/theme';
import { navigationRoutes, stringConstants } from '#/core/vocabulary';
import { showAlert } from '#/platform/showAlert';
import { ConfirmSheet, type SheetProps } from './ConfirmSheet';

export function LogoutModal({ showModal, closeModal }: SheetProps) {
  const { dispatch, getState } = useAppStore();

  function handleLogout() {
    closeModal();
    // The second press of a double tap.
    if (!getState().global.userId) return;
    dispatch(endSession('logout'));
    navigate(navigationRoutes.Home);
    showAlert('Logged out', 'You have been logged out of your account.');
  }

  return (
    <ConfirmSheet
      showModal={showModal}
      closeModal={closeModal}
      height={vs(230)}
      title={stringConstants.logoutModalTitle}
      confirmTitle={stringConstants.yes}
      cancelTitle={stringConstants.no}
      onConfirm={handleLogout}
    />
  );
}
