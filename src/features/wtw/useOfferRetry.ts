import { useCallback, useEffect } from 'react';
import { AppState } from 'react-native';
import { onScreenFocus } from '#/core/navigation';
import { useAppStore } from '#/core/store';
import { fetchLaunchingSoonOffer } from './wtwSlice';

/** Repeats a failed request for the sale and the drop when the screen, or the app, comes to the front. */
export function useOfferRetry() {
  const { dispatch, getState } = useAppStore();
  const retry = useCallback(() => {
    if (getState().wtw.hasLaunchingSoonOfferFailed) dispatch(fetchLaunchingSoonOffer(true));
  }, [dispatch, getState]);
  onScreenFocus(() => {
    retry();
  });
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') retry();
    });
    return () => subscription.remove();
  }, [retry]);
}
