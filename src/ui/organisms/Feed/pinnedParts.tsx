import type { ReactNode } from 'react';

/** Native sticky headers already push the previous one out of view. */
export const pinnedParts = (children: ReactNode, stickyHeaderIndices?: number[]) => ({
  children,
  stickyHeaderIndices,
});
