import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { day } from '../src/core/utils/timeUnits';
import { journey } from './harness';
import { keepLogin } from './signIn';

const tab = (page: Page, name: string, selected?: boolean) =>
  page.getByRole('tab', { name, exact: true, selected });

/** The profile opens only for a signed-in shopper. */
async function opensProfile(page: Page, isSignedIn: boolean) {
  await page.getByRole('button', { name: 'Search' }).first().waitFor();
  await page.waitForLoadState('networkidle');
  await tab(page, 'Profile').click();
  await tab(page, isSignedIn ? 'Profile' : 'Home', true).waitFor();
}

journey('A shopper stays signed in until the login expires', async ({ page, backend }) => {
  await opensProfile(page, false);

  const { customer, token } = backend.world.signIn('9820012345');
  await keepLogin(page, customer.id, token);
  for (let start = 0; start < 2; start += 1) {
    await page.reload();
    await opensProfile(page, true);
  }

  backend.world.clock.pass(-91 * day);
  await keepLogin(page, customer.id, backend.world.customers.tokenFor(customer));
  await page.reload();
  const notice = page.getByRole('alertdialog', { name: 'Logged out' });
  await notice.getByRole('button').click();
  await opensProfile(page, false);
});

journey('An optional update can be postponed; a forced one cannot', async ({ page, backend }) => {
  backend.world.appVersion.newest = '3.49.86';
  await page.reload();
  const prompt = page.getByRole('dialog', { name: 'Time for a Style Refresh' });
  await prompt.getByRole('button', { name: 'Skip' }).click();
  await prompt.waitFor({ state: 'hidden' });
  await tab(page, 'Shop').click();
  await tab(page, 'Shop', true).waitFor();

  backend.world.appVersion.oldest = '3.50.0';
  await page.reload();
  await prompt.getByRole('button', { name: 'Update' }).waitFor();
  await page.keyboard.press('Escape');
  assert.equal(await prompt.getByRole('button').count(), 1);
});

journey(
  'A section that cannot render fails alone, and one tap brings it back',
  async ({ page, backend }) => {
    // React throws for an object in the place of a string.
    const heal = backend.fail('/v4/home/featured-category/', {
      body: [{ id: 1, position: 1, x_visibility: 'all', type: 'name', value: 'x', name: {} }],
    });
    await page.reload();
    await page.getByText('Could not load the content').waitFor();
    await page.getByRole('button', { name: 'Remind me when the sale starts' }).waitFor();
    heal();
    await page.getByRole('button', { name: 'Refetch' }).click();
    await page.getByRole('button', { name: 'Jeans' }).first().waitFor();
  },
  { mayComplain: /Minified React error|Objects are not valid/ },
);

journey('A first visit loads less than 650 KB of script', async ({ page }) => {
  await tab(page, 'Shop').click();
  await tab(page, 'Shop', true).waitFor();
  // Past the timers that fetch further chunks ahead.
  await page.waitForTimeout(3000);
  const sizes = await page.evaluate<number[]>(
    "performance.getEntriesByType('resource').filter(({ name }) => name.endsWith('.js')).map((file) => file.encodedBodySize)",
  );
  const kilobytes = Math.round(sizes.reduce((total, size) => total + size) / 1000);
  assert.ok(kilobytes > 0 && kilobytes < 650, `${kilobytes} KB`);
});
