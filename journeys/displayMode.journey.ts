import assert from 'node:assert/strict';
import { type Page } from 'playwright-core';
import sharp from 'sharp';
import { journey } from './harness';

/** What the eye says: whether the tab bar is drawn on black or on white. */
async function seesDark(page: Page) {
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  const picture = await page.getByRole('tablist').screenshot();
  return (await sharp(picture).greyscale().stats()).channels[0].mean < 128;
}

async function chooseMode(page: Page, choice: object) {
  await page.evaluate((app) => localStorage.setItem('app', app), JSON.stringify(choice));
  await page.reload();
}

journey('The display mode that was chosen is back after a reload', async ({ page }) => {
  assert.equal(await seesDark(page), false);
  await chooseMode(page, { theme: 'dark' });
  assert.equal(await seesDark(page), true);
});

journey('The app follows the mode of the device when asked to', async ({ page }) => {
  await chooseMode(page, { useSystemTheme: true });
  assert.equal(await seesDark(page), false);
  await page.emulateMedia({ colorScheme: 'dark' });
  await page.waitForTimeout(300);
  assert.equal(await seesDark(page), true);
});
