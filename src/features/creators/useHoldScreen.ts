import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { useAppStore } from '#/core/store';

/** `holdScreen()` keeps the calling screen open until the function that it returns is called, or the session ends. */
export function useHoldScreen() {
  const { getState } = useAppStore();
  const navigation = useNavigation();
  return useCallback(() => {
    const { sessionId } = getState().global;
    return navigation.addListener('beforeRemove', (event) => {
      if (getState().global.sessionId === sessionId) event.preventDefault();
    });
  }, [getState, navigation]);
}
