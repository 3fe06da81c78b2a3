import assert from 'node:assert/strict';
import { journey } from './harness';

journey('From the shop tab into a category and back to the same place', async ({ page }) => {
  const card = (name: string) => page.getByRole('button', { name, exact: true });
  await page.getByRole('tab', { name: 'Shop' }).click();
  await card('Overshirts').waitFor();
  assert.equal(await card('What Everyone Buys').count(), 0);

  // The last categories are rendered by the time they scroll into view.
  await page.mouse.move(200, 500);
  while (!(await card('What Everyone Buys').isVisible())) await page.mouse.wheel(0, 300);
  await card('What Everyone Buys').scrollIntoViewIfNeeded();
  const height = async () => (await card('What Everyone Buys').boundingBox())?.y;
  const before = await height();
  await card('What Everyone Buys').click();
  await page.getByRole('heading', { name: 'What Everyone Buys' }).waitFor();
  await page.getByText('₹').filter({ visible: true }).first().waitFor();

  await page.getByRole('button', { name: 'Go back' }).filter({ visible: true }).click();
  await card('What Everyone Buys').filter({ visible: true }).waitFor();
  assert.equal(await height(), before);
});

journey('To the drop: its countdown runs, and a style of it cannot be bought yet', async ({ page }) => {
  await page.getByRole('tab', { name: 'New' }).click();
  await page.getByRole('tab', { name: 'Worth the Wait' }).click();
  const countdown = page.getByRole('timer').filter({ hasText: /^\d+:\d\d:\d\d$/ });
  const before = (await countdown.textContent()) ?? '';
  await page.getByRole('button', { name: 'T-Shirts', exact: true }).click();
  await page
    .getByRole('button', { name: /^Sunday Dye Tee/ })
    .first()
    .click();
  await page.getByRole('button', { name: 'Add to wishlist' }).filter({ visible: true }).first().waitFor();
  assert.equal(await page.getByRole('button', { name: 'Add to bag' }).filter({ visible: true }).count(), 0);
  await page.goBack();
  await countdown.filter({ hasNotText: before }).waitFor();
});
