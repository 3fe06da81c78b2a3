import { journey, openCategory } from './harness';

journey('A shopper opens a shirt, chooses a size and puts it into the bag', async ({ page }) => {
  const shirt = page.getByText('Roll Call White Shirt').first();
  await openCategory(page, 'Shirts');
  await shirt.dblclick();

  await page
    .getByRole('radio', { name: /^Size \w+$/ })
    .first()
    .click();
  const add = page.getByRole('button', { name: 'Add to bag', exact: true });
  await add.last().click();
  await page.getByText(/Added to bag!/).waitFor();
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'Open the bag, 1 in it' }).waitFor();

  await page.getByRole('button', { name: 'Go back' }).click();
  await add.last().waitFor({ state: 'detached' });
  await shirt.waitFor();
});
