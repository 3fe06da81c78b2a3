import { useState } from 'react';
import { useTimedMessage } from '#/core/hooks/useTimedMessage';

/** The gig page's error line and toast. */
export function useGigMessages() {
  const [errorMessage, setError] = useTimedMessage();
  // `key` restarts the toast's timer for a repeated message.
  const [toast, setToast] = useState({ message: '', key: 0 });

  return {
    /** Empty while there is no error. */
    errorMessage,
    showErrorMessage: (message = 'Something went wrong') => setError(message),
    hideErrorMessage: () => setError(''),
    toast,
    showToast: (message: string) => setToast(({ key }) => ({ message, key: key + 1 })),
    hideToast: () => setToast(({ key }) => ({ message: '', key })),
  };
}
