import { journey } from './harness';

const jeans = 'https://www.quelto.example/men-jeans?fit=Slim%20Fit';

journey('A link opens its page at the start; a broken one does nothing', async ({ page, backend }) => {
  await page.goto(`${backend.url}/?link=${encodeURIComponent(jeans)}`);
  await page.getByRole('heading', { name: 'Jeans' }).first().waitFor();
  await page
    .getByText(/Slim Jeans/)
    .first()
    .waitFor();
  await page.goto(`${backend.url}/?link=${encodeURIComponent('quelto://app/%E0%A4%A')}`);
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});

journey(
  'Links and quick actions reach the app in its phone',
  async ({ page }) => {
    const app = page.frameLocator('iframe');
    const tabs = app.getByRole('tab', { name: 'Home' });
    await tabs.waitFor();
    await page.getByLabel('Open a link').fill(jeans);
    await page.keyboard.press('Enter');
    await app.getByRole('heading', { name: 'Jeans' }).first().waitFor();
    await page.getByRole('button', { name: 'Find a store' }).click();
    await tabs.waitFor({ state: 'hidden' });
  },
  { size: { width: 1280, height: 950 } },
);
