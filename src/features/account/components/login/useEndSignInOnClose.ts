import { useEffect } from 'react';
import { useAppDispatch } from '#/core/store';
import { endSignIn } from '../../loginSlice';

/** A sign-in belongs to the form that asked for it. On a shared phone, the next form may be another person's. */
export function useEndSignInOnClose() {
  const dispatch = useAppDispatch();
  useEffect(() => () => void dispatch(endSignIn()), [dispatch]);
}
