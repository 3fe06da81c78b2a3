/*
 * Shows the `Capsules` of the reels feature, which take no data as props: `Cards` asks for it on
 * mount.
 */
import { useEffect } from 'react';
import { useAppDispatch } from '#/core/store';
import { handleFetchQueltoItCapsules } from '#/features/reels/capsuleActions';
import { Capsules } from '#/features/reels/components/Capsules';
import type { Example } from '../types';

function Cards() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    // The action takes `dispatch` as an argument instead of being dispatched itself.
    handleFetchQueltoItCapsules(dispatch, { refetch: true });
  }, [dispatch]);
  return <Capsules isInViewport />;
}

export const title = 'Capsules';
export const examples: Example[] = [{ name: 'Looks as cards', screen: true, Show: Cards }];
