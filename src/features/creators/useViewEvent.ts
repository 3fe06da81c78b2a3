import { useEffect } from 'react';
import { addFirebaseEvent } from '#/core/analytics';

/** Logs a tab's view event once, when the tab is first shown. */
export function useViewEvent(name: Parameters<typeof addFirebaseEvent>[0]) {
  useEffect(() => {
    addFirebaseEvent(name);
  }, [name]);
}
