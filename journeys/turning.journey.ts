import assert from 'node:assert/strict';
import { journey } from './harness';

journey(
  'The shop fits the window after every turn and change of size',
  async ({ page }) => {
    const search = page.getByRole('button', { name: 'Search', exact: true }).first();
    for (const [width, height] of [
      [412, 892],
      [892, 412],
      [340, 700],
    ]) {
      await page.setViewportSize({ width, height });
      // The page before may still be sliding away.
      for (let tries = 1; ; tries += 1) {
        await page.waitForTimeout(300);
        const { x, width: room } = (await search.boundingBox()) ?? { x: 0, width: 0 };
        const fits = x > 0 && x + room < width && room > 150;
        if (fits) break;
        assert.ok(tries < 20, `${room} at ${x} in ${width}`);
      }
      await search.click();
      await page.goBack();
    }
  },
  { size: { width: 892, height: 412 }, isMobile: true },
);
