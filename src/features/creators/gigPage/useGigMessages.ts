import { useEffect, useState } from 'react';

const errorTime = 3000;

/** The gig page's error line and toast. */
export function useGigMessages() {
  // Objects, so that a repeated message restarts its timer.
  const [error, setError] = useState<{ message: string }>();
  const [toast, setToast] = useState({ message: '', key: 0 });

  useEffect(() => {
    if (!error) return;
    const timer = setTimeout(() => setError(undefined), errorTime);
    return () => clearTimeout(timer);
  }, [error]);

  return {
    /** Empty while there is no error. */
    errorMessage: error?.message ?? '',
    showErrorMessage: (message = 'Something went wrong') => setError({ message }),
    hideErrorMessage: () => setError(undefined),
    toast,
    showToast: (message: string) => setToast(({ key }) => ({ message, key: key + 1 })),
    hideToast: () => setToast(({ key }) => ({ message: '', key })),
  };
}
