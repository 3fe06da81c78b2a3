import { useState } from 'react';
import { asRetry, failureMessage, type GatewayChoice } from './gatewayChoices';

/** The state of `PaymentFailedSheet`: the choice that the gateway refused, which `retry` hands to `pay` again. */
export function useFailureSheet(pay: (choice: GatewayChoice) => unknown) {
  const [failure, setFailure] = useState<{ choice: GatewayChoice; message: string }>();
  return {
    /** The sheet's text; undefined while it is closed. */
    failureText: failure?.message,
    showFailure: (choice: GatewayChoice, error: unknown) =>
      setFailure({ choice, message: failureMessage(choice, error) }),
    retry: (): void => void (failure && pay(asRetry(failure.choice))),
    closeFailure: () => setFailure(undefined),
  };
}
