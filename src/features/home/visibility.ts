import { XVisibility } from './types';

/** Returns a predicate that filters items by club membership. */
export const isMeantFor = (isXUser: boolean) => {
  const hidden = isXUser ? XVisibility.NON_X_ONLY : XVisibility.X_ONLY;
  return (each: { x_visibility?: XVisibility }) => each.x_visibility !== hidden;
};

export const inOrder = <Each extends { position: number }>(list: Each[]) =>
  [...list].sort((a, b) => a.position - b.position);
