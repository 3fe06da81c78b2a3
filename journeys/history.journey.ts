import type { Page } from 'playwright-core';
import { journey, openCategory, saveAddress } from './harness';
import { keepLogin } from './signIn';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();
const tab = (page: Page, name: string, selected?: boolean) =>
  page.getByRole('tab', { name, exact: true, selected });

journey("The browser's back button shows every page again, changes of tab included", async ({ page }) => {
  const addToBag = button(page, 'Add to bag');
  await openCategory(page, 'Shirts');
  await page.getByText('Roll Call White Shirt').first().click();
  await addToBag.waitFor();
  await tab(page, 'Bag').click();
  await page.getByText('YOUR BAG IS EMPTY').waitFor();
  await page.goBack();
  await addToBag.waitFor();
  await page.goBack();
  await addToBag.waitFor({ state: 'hidden' });
  await page.goForward();
  await addToBag.waitFor();

  for (const name of ['Shop', 'New', 'Shop']) await tab(page, name).click();
  // The app's own arrow takes the bag's entry away.
  await tab(page, 'Bag').click();
  await page.getByText('YOUR BAG IS EMPTY').waitFor();
  await button(page, 'Go back').click();
  for (const name of ['New', 'Shop']) {
    await page.goBack();
    await tab(page, name, true).waitFor();
  }
  await page.goBack();
  await addToBag.waitFor();

  await page.reload();
  await tab(page, 'Home', true).waitFor();
  await page.goBack();
  await page.waitForURL('about:blank');
});

journey('A saved form does not come back', async ({ page, backend }) => {
  const { customer, token } = backend.world.signIn('9822200003', { name: 'Arjun Rao' });
  saveAddress(backend, customer);
  await keepLogin(page, customer.id, token);
  await page.reload();
  await tab(page, 'Profile').click();
  await button(page, 'Addresses').click();
  await button(page, 'Edit Flat 4').click();
  await page.getByLabel('Flat No, Building Name').fill('Flat 5');
  await button(page, 'Save Address').click();
  await button(page, 'Edit Flat 5').waitFor();
  await page.goForward();
  await button(page, 'Edit Flat 5').waitFor();
  await page.goBack();
  await tab(page, 'Profile', true).waitFor();
});

journey("Back from a gig that a link has opened shows the creators' tabs", async ({ page, backend }) => {
  const { creators, gigs, signIn } = backend.world;
  const { customer, token } = signIn('9000000004');
  const creator = creators.of(customer);
  const id = creator && gigs.applications.find(creator, 'desk-to-dinner')?.id;
  await keepLogin(page, customer.id, token);
  const link = `https://www.quelto.example/join-quelto-squad/${id}`;
  await page.goto(`${backend.url}/?link=${encodeURIComponent(link)}`);
  await page.getByRole('heading', { name: 'My gigs' }).waitFor();
  await page.goBack();
  await tab(page, 'Analytics').waitFor();
});
