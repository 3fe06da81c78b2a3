import { BackHandler } from 'react-native';

/** Gives back presses to `onBack` instead of the screen, until unsubscribed. The newest subscriber gets them. */
export function captureBack(onBack: () => void) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    onBack();
    return true;
  });
  return () => subscription.remove();
}
