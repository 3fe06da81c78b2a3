import { setTimeout as pause } from 'node:timers/promises';
import type { Page } from 'playwright-core';

type Point = { x: number; y: number };
export type Path = [from: Point, to: Point];

/**
 * Moves one finger for each path over the screen, as quickly as a shopper does: several moves a few ms apart. Needs a
 * journey with `isMobile`.
 */
export async function touch(page: Page, ...paths: Path[]) {
  const steps = 8;
  const session = await page.context().newCDPSession(page);
  const fingersAt = (step: number) =>
    paths.map(([from, to], id) => ({
      id,
      x: from.x + ((to.x - from.x) * step) / steps,
      y: from.y + ((to.y - from.y) * step) / steps,
    }));
  await session.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: fingersAt(0) });
  for (let step = 1; step <= steps; step += 1) {
    await pause(8);
    await session.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: fingersAt(step) });
  }
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await session.detach();
}
