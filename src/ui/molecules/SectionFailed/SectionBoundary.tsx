import type { ReactNode } from 'react';
import { ErrorBoundary } from 'react-error-boundary';
import { recordLog } from '#/core/analytics';
import { SectionFailed } from './SectionFailed';

type SectionBoundaryProps = {
  children: ReactNode;
  /** A failed section renders again when this changes. */
  resetKey?: unknown;
  /** Loads the section's data again before a retry; the same data would throw again. */
  reload?: () => Promise<unknown>;
};

/** Keeps a render error inside one section of a page. */
export const SectionBoundary = ({ children, resetKey, reload }: SectionBoundaryProps) => (
  <ErrorBoundary
    resetKeys={[resetKey]}
    onError={(error) => recordLog('Section', String(error))}
    fallbackRender={({ resetErrorBoundary }) => (
      <SectionFailed onRetry={() => (reload ? reload().then(resetErrorBoundary) : resetErrorBoundary())} />
    )}
  >
    {children}
  </ErrorBoundary>
);
