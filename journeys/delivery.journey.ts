import { journey } from './harness';

journey('A delivery is promised for the shopper’s area, and still after a reload', async ({ page }) => {
  const strip = page.getByRole('button', { name: /pincode|Get it/i }).first();
  await strip.click();
  await page.getByLabel('Pincode', { exact: true }).fill('560034');
  await page.keyboard.press('Enter');
  await page.getByRole('radio', { name: 'Agara, Bengaluru' }).click();
  await page.getByRole('button', { name: 'Submit' }).click();
  for (let start = 0; start < 2; start += 1) {
    await page.getByRole('button', { name: /Get it Tomorrow.*560034 - Bengaluru, Agara/s }).waitFor();
    await page.reload();
  }
});
