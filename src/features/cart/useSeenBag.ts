import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { shallowEqual } from 'react-redux';
import { useAppSelector, useAppStore } from '#/core/store';
import { shieldSecondTap } from '#/ui/hooks/TapShield';
import { hasBagGrown, rememberBag, selectOffer } from './seenBag';

/** For the bag screen: what it shows while it is in front, and not behind the sign-in sheet, counts as seen. */
export function useSeenBag() {
  const store = useAppStore();
  const offer = useAppSelector(selectOffer, shallowEqual);
  const isCovered = useAppSelector(({ global }) => !global.userId && global.showLoginModal);
  const wasShown = useRef(false);

  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: runs whenever the bag shows something else
    useCallback(() => {
      if (isCovered) return;
      // The tap that comes now was meant for what the bag showed before.
      if (wasShown.current && hasBagGrown(store)) shieldSecondTap();
      wasShown.current = true;
      rememberBag(store);
    }, [store, offer, isCovered]),
  );
}
