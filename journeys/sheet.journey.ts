import assert from 'node:assert/strict';
import { journey, openCategory } from './harness';

journey('A shopper dismisses a sheet by dragging its content down', async ({ page }) => {
  const addToBag = page.getByRole('button', { name: 'Add to bag', exact: true }).last();
  const sheet = page.getByRole('dialog');
  await openCategory(page, 'Shirts');
  await page.getByText('Roll Call White Shirt').first().click();
  await addToBag.click();

  const pull = async (way: number) => {
    const size = sheet.getByRole('button', { name: 'XL', exact: true });
    await size.hover(); // waits for the sheet's animation to end
    const { x, y, width, height } = (await size.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
    await page.mouse.down();
    await page.mouse.move(x + width / 2, y + height / 2 + way, { steps: 5 });
    await page.mouse.up();
  };
  await pull(30);
  await pull(200);
  await sheet.waitFor({ state: 'detached' });

  // The drag must not have selected a size.
  await addToBag.click();
  await sheet.getByText('Select a size').waitFor();
  await page.keyboard.press('Escape');
  await sheet.waitFor({ state: 'detached' });
});

journey('A double tap closes one sheet or page, and opens nothing below it', async ({ page }) => {
  // Without animations, the sheet is gone at the second tap.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.reload();
  await page.getByRole('button', { name: 'Remind me when the sale starts' }).waitFor();
  await page.getByRole('tab', { name: 'Profile' }).click();
  // Waits until the sheet takes taps.
  await page.getByText('Login Or Signup').hover();
  await page.mouse.click(200, 300, { clickCount: 2, delay: 50 });
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  await openCategory(page, 'Shirts');
  await page.getByText('Roll Call White Shirt').first().click();
  await page.getByRole('button', { name: 'Go back' }).last().dblclick({ delay: 50 });
  await page.getByRole('button', { name: 'Add to bag', exact: true }).last().waitFor({ state: 'hidden' });
  await page.getByRole('heading', { name: 'Shirts' }).waitFor();
});

journey(
  'On a short phone, the sheet of a look shows the prices',
  async ({ page }) => {
    await openCategory(page, 'Shirts');
    await page.getByText('Roll Call White Shirt').first().click();
    await page.getByRole('button', { name: 'Shop the look' }).last().click();
    const sheet = page.getByRole('dialog');
    await sheet.getByRole('heading', { name: 'SHOP THE LOOK' }).hover(); // waits for the sheet's animation to end
    const isShown = await sheet
      .getByText(/^₹/)
      .first()
      .evaluate((price) => {
        const { x, bottom } = price.getBoundingClientRect();
        return price.contains(document.elementFromPoint(x + 1, bottom - 1));
      });
    assert.equal(isShown, true);
  },
  { size: { width: 360, height: 640 } },
);

journey("The browser's back button closes the topmost sheet before it leaves a screen", async ({ page }) => {
  const addToBag = page.getByRole('button', { name: 'Add to bag', exact: true }).last();
  const sheet = page.getByRole('dialog');
  const home = page.getByRole('tab', { name: 'Home', selected: true });

  const atEntry = (step: number) => page.waitForFunction((wanted) => history.state.step === wanted, step);

  // On the first screen, where back would otherwise leave the app.
  async function closeByBack() {
    await page.getByRole('tab', { name: 'Profile' }).click();
    await page.getByText('Login Or Signup').waitFor();
    await page.goBack();
    await sheet.waitFor({ state: 'detached' });
    await home.waitFor();
    await atEntry(0);
  }
  await closeByBack();
  // The forward button leads a shopper who has left the shop to the entry below.
  await page.evaluate(() => {
    history.back = () => {};
    history.go(-1);
  });
  await atEntry(-1);
  await page.evaluate(() => Reflect.deleteProperty(history, 'back'));
  await closeByBack();

  await openCategory(page, 'Shirts');
  await page.getByText('Roll Call White Shirt').first().click();
  await addToBag.click();
  await sheet.getByText('Select a size').waitFor();
  await page.goBack();
  await sheet.waitFor({ state: 'detached' });
  await addToBag.waitFor();

  // The sheets have left no extra steps behind.
  await page.goBack();
  await addToBag.waitFor({ state: 'hidden' });
  await page.goBack();
  await page.getByRole('button', { name: 'Remind me when the sale starts' }).waitFor();
  await page.goBack();
  await page.waitForURL('about:blank');
});
