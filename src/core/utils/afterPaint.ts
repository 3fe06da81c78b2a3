/** Resolves after the next frame, so that a button shows its loader before heavy work blocks the thread. */
export const afterPaint = () =>
  new Promise<void>((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
