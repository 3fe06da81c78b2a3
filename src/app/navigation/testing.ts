import type { ComponentType } from 'react';
import { PlainPage } from './PlainPage';

/**
 * What a test puts in the place of `screens`, so that it loads no more than it is about: the given ones are real,
 * everything around them is a plain page.
 */
export function onlyScreens(given: Record<string, () => ComponentType>) {
  return { screens: new Proxy({}, { get: (_, name: string) => given[name] ?? (() => PlainPage) }) };
}
