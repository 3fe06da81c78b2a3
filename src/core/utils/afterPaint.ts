/** Resolves after the next frame, so that a button shows its loader before heavy work blocks the thread. */
export const afterPaint = () =>
  new Promise<void>((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

/** Calls back after the next frame. Returns a function that cancels it. */
export function oncePainted(callback: () => void) {
  let isWanted = true;
  afterPaint().then(() => isWanted && callback());
  return () => {
    isWanted = false;
  };
}
