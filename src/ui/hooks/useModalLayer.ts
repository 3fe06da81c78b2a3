import type { RefObject } from 'react';
import type { View } from 'react-native';
import { useBackPress } from './useBackPress';

/** Routes the hardware back button to `onBack` while the layer is open. */
export function useModalLayer(_layer: RefObject<View | null>, isOpen: boolean, onBack?: () => void) {
  useBackPress(isOpen, onBack);
}
