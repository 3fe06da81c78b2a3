import type { ReactNode } from 'react';

/** The phone's own scroller lets each pinned part push the one before it out of view. */
export const pinnedParts = (children: ReactNode, stickyHeaderIndices?: number[]) => ({
  children,
  stickyHeaderIndices,
});
