import type { ReactNode } from 'react';

/** For the browser; see `ownElements.web.tsx`. */
export const ownElements = (children: ReactNode) => children;
