import { useEffect } from 'react';
import { closeScreens, type RouteName } from '#/core/navigation';

/** Closes a screen of the root stack that a link, or the browser's forward button, opened without its subject. */
export function useCloseUnless(hasSubject: boolean, route: RouteName) {
  useEffect(() => {
    if (!hasSubject) closeScreens([route]);
  }, [hasSubject, route]);
}
