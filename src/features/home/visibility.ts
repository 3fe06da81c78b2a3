import { XVisibility } from './types';

/** Whether something is meant for members of the club, or for everybody else. */
export const isMeantFor = (isXUser: boolean) => {
  const hidden = isXUser ? XVisibility.NON_X_ONLY : XVisibility.X_ONLY;
  return (each: { x_visibility?: XVisibility }) => each.x_visibility !== hidden;
};

export const inOrder = <Each extends { position: number }>(list: Each[]) =>
  [...list].sort((a, b) => a.position - b.position);
