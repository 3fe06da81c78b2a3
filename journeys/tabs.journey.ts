import { journey } from './harness';

journey('A shopper goes through the five tabs', async ({ page }) => {
  const tab = (name: string, selected?: boolean) => page.getByRole('tab', { name, exact: true, selected });

  await tab('Home', true).waitFor();
  for (const name of ['Shop', 'New', 'Home']) {
    await tab(name).click();
    await tab(name, true).waitFor();
  }

  await tab('Profile').waitFor();
  await tab('Bag').click();
  // The bag hides the tab bar.
  await tab('Home').waitFor({ state: 'hidden' });
  await page.goBack();
  await tab('Home', true).waitFor();
});
