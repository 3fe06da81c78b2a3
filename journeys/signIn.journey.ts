import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey, openCategory } from './harness';
import { signIn } from './signIn';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
const tab = (page: Page, name: string, selected?: boolean) => page.getByRole('tab', { name, selected });

async function addShirt(page: Page, name: string) {
  await page.getByText(name).filter({ visible: true }).first().click();
  await page
    .getByRole('radio', { name: /^Size \w+$/ })
    .first()
    .click();
  await button(page, 'Add to bag').click();
  await page.getByText(/Added to bag!/).waitFor();
  await page.keyboard.press('Escape');
  await button(page, 'Go back').click();
  await button(page, 'Add to bag').waitFor({ state: 'detached' });
}

async function setQuantity(page: Page, quantity: number) {
  await button(page, /^Quantity of Roll Call White Shirt/).click();
  await page.getByRole('dialog').getByText(String(quantity), { exact: true }).click();
  await page.getByText(`QTY | ${quantity}`).waitFor();
}

async function logOut(page: Page) {
  await tab(page, 'Profile').click();
  for (const name of ['Settings', 'Log out', 'YES', 'OK']) await button(page, name).click();
}

journey(
  'A shopper signs in from the profile tab, is still signed in after a reload and logs out',
  async ({ page, backend }) => {
    await tab(page, 'Profile').click();
    await signIn(page, backend, '9000000001');
    await tab(page, 'Profile', true).waitFor();

    await page.reload();
    await tab(page, 'Profile').click();
    await page.getByText(/Rohan/).first().waitFor();
    await logOut(page);

    await page.reload();
    await tab(page, 'Profile').click();
    await page.getByText('Login Or Signup').waitFor();
  },
);

journey(
  "A guest's bag survives a reload and moves once, however often they sign in",
  async ({ page, backend }) => {
    await openCategory(page, 'Shirts');
    await addShirt(page, 'Roll Call White Shirt');
    await addShirt(page, 'Kite String Stripe Shirt in Rose');
    await page.goto(backend.url);
    await tab(page, 'Bag').click();
    await setQuantity(page, 2);
    await page.reload();

    for (const round of ['first', 'second']) {
      await tab(page, 'Profile').click();
      await signIn(page, backend, '9000000003');
      await tab(page, 'Profile', true).waitFor();
      await tab(page, 'Bag').click();
      await page.getByText('QTY | 2').waitFor();
      const lines = await page.getByText(/^QTY/).allInnerTexts();
      assert.deepEqual(
        lines.map((line) => line.trim()),
        ['QTY | 1', 'QTY | 2'],
        `${round} sign-in`,
      );
      await button(page, 'Go back').click();
      await logOut(page);
    }
  },
);

journey(
  'An add that meets an expired session is not confirmed, and can be repeated as a guest',
  async ({ page, backend }) => {
    await tab(page, 'Profile').click();
    await signIn(page, backend, '9000000001');
    await page.getByText(/Rohan/).first().waitFor();
    await tab(page, 'Home').click();
    await openCategory(page, 'Shirts');
    await page.getByText('Roll Call White Shirt').filter({ visible: true }).first().click();
    await page
      .getByRole('radio', { name: /^Size \w+$/ })
      .first()
      .click();

    backend.fail('POST /main/carts/cart-items/v2', 401);
    await button(page, 'Add to bag').click();
    await page.getByText('Logged out').waitFor();
    await button(page, 'OK').click();
    await page.getByText(/Added to bag!/).waitFor({ state: 'hidden' });

    // The button ignores a second tap within 500 ms.
    await page.waitForTimeout(500);
    await button(page, 'Add to bag').click();
    await button(page, /^view bag$/i).click();
    await page.getByText('QTY | 1').waitFor();
  },
  { mayComplain: /401/ },
);

journey('A new customer registers at checkout and keeps the bag', async ({ page, backend }) => {
  await openCategory(page, 'Shirts');
  await addShirt(page, 'Roll Call White Shirt');
  await page.goto(backend.url);
  await tab(page, 'Bag').click();
  await button(page, /^pay/i).click();
  await signIn(page, backend, '9811100009');
  await page.getByRole('textbox', { name: 'Full Name' }).fill('Dev Rao');
  await page.getByRole('textbox', { name: 'Email' }).fill('dev@example.com');
  await button(page, 'Continue').dblclick();
  await button(page, 'Search Area Manually').waitFor();
  await page.goBack();
  await setQuantity(page, 2);
});

journey(
  "The phone page hands a demo shopper's code to the app",
  async ({ page }) => {
    const app = page.frameLocator('iframe');
    const phone = await page.getByRole('term').first().innerText();
    await app.getByRole('tab', { name: 'Profile' }).click();
    await app.getByRole('textbox', { name: 'Mobile number' }).fill(phone);
    await app.getByRole('button', { name: 'Verify', exact: true }).click();
    await app.getByRole('textbox', { name: 'OTP' }).waitFor();
    await page.getByRole('button', { name: 'Hand to the app' }).click();
    await app.getByText(/Rohan/).first().waitFor();
  },
  { size: { width: 1280, height: 800 } },
);
