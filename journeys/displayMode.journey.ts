import assert from 'node:assert/strict';
import type { FrameLocator, Page } from 'playwright-core';
import sharp from 'sharp';
import { journey } from './harness';

/** Polls the tab bar's background until it matches the mode. */
async function seeMode(app: Page | FrameLocator, mode: 'light' | 'dark') {
  await app.getByRole('tab', { name: 'Home' }).waitFor();
  let seen: string | undefined;
  for (let attempt = 0; attempt < 20 && seen !== mode; attempt++) {
    const picture = await app.getByRole('tablist').screenshot();
    seen = (await sharp(picture).greyscale().stats()).channels[0].mean < 128 ? 'dark' : 'light';
  }
  assert.equal(seen, mode);
}

async function choose(page: Page, choice: object) {
  await page.evaluate((app) => localStorage.setItem('app', app), JSON.stringify(choice));
  await page.reload();
}

journey('The chosen display mode survives a reload', async ({ page }) => {
  await seeMode(page, 'light');
  await choose(page, { theme: 'dark' });
  await seeMode(page, 'dark');
});

journey('The app follows the mode of the device when asked to', async ({ page }) => {
  await choose(page, { useSystemTheme: true });
  await seeMode(page, 'light');
  await page.emulateMedia({ colorScheme: 'dark' });
  await seeMode(page, 'dark');
});

journey(
  'In a wide window the app follows the phone page’s display mode',
  async ({ page }) => {
    const app = page.frameLocator('iframe');
    await choose(page, { useSystemTheme: true });
    await seeMode(app, 'light');
    await page.getByText('Dark', { exact: true }).click();
    await seeMode(app, 'dark');
    await page.getByRole('button', { name: 'Close the app and start it again' }).click();
    await seeMode(app, 'dark');
  },
  { size: { width: 1280, height: 800 } },
);
