type Overlay = readonly [string, string, ...string[]];

const black = (opacity: number) => `rgba(0, 0, 0, ${opacity})`;
const clear = black(0);

// Gradient stops, evenly spaced from top to bottom.
const topOverlay: Overlay = [black(0.3), clear, clear, clear, black(0.4)];
const topHomeOverlay: Overlay = [black(0.6), clear, clear, clear, black(0.7)];
const reelsOverlay: Overlay = [clear, clear, black(0.9)];
const overlay: Overlay = [clear, clear, black(0.4)];
const noOverlay: Overlay = [clear, clear];

/** Gradient that keeps banner text readable: top and bottom if `top` is set, else at most the lower half. */
export function getOverlay(top: boolean, need: boolean, reels: boolean, home = false): Overlay {
  if (top) return home ? topHomeOverlay : topOverlay;
  if (need) return reels ? reelsOverlay : overlay;
  return noOverlay;
}
