import type { ComponentType } from 'react';
import { PlainPage } from './PlainPage';

/** Mock of `screens` that loads only the given screens; all others are placeholders. */
export function onlyScreens(given: Record<string, () => ComponentType>) {
  return { screens: new Proxy({}, { get: (_, name: string) => given[name] ?? (() => PlainPage) }) };
}
