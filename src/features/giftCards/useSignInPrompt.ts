import { useEffect } from 'react';
import { setShowLoginModal } from '#/core/globalSlice';
import { useAppSelector, useAppStore } from '#/core/store';

export const askToSignIn = () => setShowLoginModal({ open: true, type: '' });

/** For pages that a guest can reach by a link: opens the sign-in sheet once, and returns whether the shopper is signed in. */
export function useSignInPrompt() {
  const { dispatch, getState } = useAppStore();
  useEffect(() => {
    if (!getState().login.loginAccessToken) dispatch(askToSignIn());
  }, [dispatch, getState]);
  return useAppSelector((state) => !!state.login.loginAccessToken);
}
