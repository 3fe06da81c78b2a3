/*
 * Shows the payment sheet for as long as there is a payment to decide, loading its code on first
 * need.
 */
import type { ComponentProps } from 'react';
import { closePaymentSheet, usePaymentSheet } from '#/platform/testPayment';
import { AnimatedBottomSheet } from '#/ui';
import { deferred, Placeholder } from '#/ui/deferred.web';

/**
 * The backdrop closes the payment here too, so the shopper can leave while the code is still
 * loading.
 */
const Waiting = (props: ComponentProps<typeof Placeholder>) => (
  <AnimatedBottomSheet isOpen backdropOnPress={closePaymentSheet} height={300} needHeightTransition={false}>
    <Placeholder {...props} />
  </AnimatedBottomSheet>
);

/** Keeps the sheet out of the first bundle. */
const TestPaymentSheet = deferred(async () => (await import('./TestPaymentSheet')).TestPaymentSheet, Waiting);

export function TestPaymentHost() {
  const sheet = usePaymentSheet();
  return sheet ? <TestPaymentSheet {...sheet} /> : null;
}
