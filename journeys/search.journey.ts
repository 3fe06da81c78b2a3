import assert from 'node:assert/strict';
import { journey } from './harness';
import { thereAndBack } from './thereAndBack';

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

  await thereAndBack(page, found[10].title);
  assert.equal(await page.getByRole('textbox', { name: 'Search' }).last().inputValue(), 'Linnen shrit');
});

journey(
  'Voice input starts a search',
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
