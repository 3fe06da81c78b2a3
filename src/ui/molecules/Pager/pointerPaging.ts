import type { RefObject } from 'react';
import type { ScrollView, ViewStyle } from 'react-native';

export type PointerPaging = {
  /** Page size along the scroll axis. */
  length: number;
  vertical: boolean;
  isLocked: boolean;
  isFullScreen: boolean;
  onHold?: (isHeld: boolean) => void;
};

/** Native scroll views need no style to stop at every page. */
export const pageStyle: ViewStyle = {};

/** For a full-screen pager and the horizontal rows inside it. Only the browser needs it. */
export const fullScreenStyle: ViewStyle = {};

/** No-op on native, which pages by touch. */
export function usePointerPaging(_scroller: RefObject<ScrollView | null>, _paging: PointerPaging) {}
