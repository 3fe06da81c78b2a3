import type { RefObject } from 'react';
import type { ScrollView, ViewStyle } from 'react-native';

export type PointerPaging = {
  /** Of one page, along the way that it turns. */
  length: number;
  vertical: boolean;
  isLocked: boolean;
  onHold?: (isHeld: boolean) => void;
};

/** The phone's own scroll view stops at every page. */
export const pageStyle: ViewStyle = {};

/** On the phone the finger does it all. */
export function usePointerPaging(_scroller: RefObject<ScrollView | null>, _paging: PointerPaging) {}
