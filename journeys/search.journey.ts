import assert from 'node:assert/strict';
import { journey } from './harness';

journey('From a mistyped search to a product, and back to the same place', async ({ page, backend }) => {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  const found = backend.world.catalogue.list({
    keyword: 'linen shirt',
    sort_by: 'selling_price',
    sort_order: 'asc',
  });

  await page.getByRole('button', { name: 'Search', exact: true }).first().click();
  const field = page.getByRole('textbox', { name: 'Search' }).last();
  await field.and(page.locator(':focus')).waitFor();
  await page.keyboard.type('linnen shrit');
  await page.keyboard.press('Enter');
  await page.getByText('Showing results for linen shirt instead').waitFor();

  await press('Filter and sort');
  await press('sort by');
  await press('Price: low to high');
  await press(`APPLY (${found.length})`);
  await page.getByText(found[0].title).first().waitFor();

  const target = page.getByText(found[10].title).first();
  await page.mouse.move(200, 500);
  while (!(await target.isVisible())) await page.mouse.wheel(0, 300);
  await target.scrollIntoViewIfNeeded();
  await page.waitForTimeout(400);
  const place = await target.boundingBox();
  assert(place);
  await page.mouse.click(place.x + 20, place.y - 60);
  await page.getByRole('button', { name: 'ADD TO BAG' }).waitFor();
  await page.goBack();
  await page.getByRole('button', { name: 'ADD TO BAG' }).waitFor({ state: 'hidden' });
  assert.equal((await target.boundingBox())?.y, place.y);
  assert.equal(await page.getByRole('textbox', { name: 'Search' }).last().inputValue(), 'Linnen shrit');
});

journey(
  'What is said to the phone is searched for',
  async ({ page }) => {
    const app = page.frameLocator('iframe');
    await app.getByRole('button', { name: 'Search by voice' }).first().click();
    await app.getByText('Listening...').waitFor();
    await page.getByLabel('Speak to the phone').fill('Corduroy');
    await page.getByRole('button', { name: 'Say it' }).click();
    await app
      .getByText(/Corduroy Trousers/)
      .first()
      .waitFor();
  },
  { size: { width: 1280, height: 950 } },
);
