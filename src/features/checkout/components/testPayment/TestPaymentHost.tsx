import { usePaymentSheet } from '#/platform/testPayment';
import { TestPaymentSheet } from './TestPaymentSheet';

/** Renders the sheet of the gateway's and the EMI kit's stand-ins above all screens. */
export function TestPaymentHost() {
  const sheet = usePaymentSheet();
  return sheet ? <TestPaymentSheet {...sheet} /> : null;
}
