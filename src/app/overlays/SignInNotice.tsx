import { useEffect } from 'react';
import { setShowLoginModal } from '#/core/globalSlice';
import { useAppDispatch } from '#/core/store';
import { showAlert } from '#/platform/showAlert';

/** Stands where the sign-in sheet will be, so that whoever asks for it is not left without an answer. */
export function SignInNotice() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const close = () => dispatch(setShowLoginModal({ open: false, type: '' }));
    showAlert('Sign in', 'Signing in is not open yet. You can look around without it.', [
      { text: 'OK', style: 'cancel', onPress: close },
    ]);
  }, [dispatch]);
  return null;
}
