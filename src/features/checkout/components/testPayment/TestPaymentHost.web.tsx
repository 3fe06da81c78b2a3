import { lazy, Suspense, useState } from 'react';
import { ErrorBoundary } from 'react-error-boundary';
import { closePaymentSheet, type PaymentSheet, usePaymentSheet } from '#/platform/testPayment';

function LazySheet(sheet: PaymentSheet) {
  // `lazy` caches a failed download, so each payment gets its own.
  const [Sheet] = useState(() =>
    lazy(async () => ({ default: (await import('./TestPaymentSheet')).TestPaymentSheet })),
  );
  return (
    <ErrorBoundary fallback={null} onError={closePaymentSheet}>
      <Suspense>
        <Sheet {...sheet} />
      </Suspense>
    </ErrorBoundary>
  );
}

/** Keeps the sheet out of the first bundle. */
export function TestPaymentHost() {
  const sheet = usePaymentSheet();
  return sheet ? <LazySheet {...sheet} /> : null;
}
