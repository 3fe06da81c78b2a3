import type { ComponentType } from 'react';
import { PlainPage } from './PlainPage';

const NoOverlay = () => null;

/** Mock of `screens` that loads only the given screens; all others are placeholders. */
export function onlyScreens(given: Record<string, () => ComponentType>) {
  const standIn = (name: string) => () => (name.startsWith('Floating') ? NoOverlay : PlainPage);
  return { screens: new Proxy({}, { get: (_, name: string) => given[name] ?? standIn(name) }) };
}
