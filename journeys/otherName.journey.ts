import type { Page } from 'playwright-core';
import { journey } from './harness';
import { signIn } from './signIn';

journey(
  "At a stranger's name a login lasts as long as its tab, and the phone page opens without the codes",
  async ({ page, backend }) => {
    const url = backend.url.replace('localhost', 'shop.example.test');
    const openProfile = async (tab: Page) => {
      await tab.goto(url);
      await tab.getByRole('tab', { name: 'Profile' }).click();
    };
    await openProfile(page);
    await signIn(page, backend, '9000000001');
    await page.getByText(/Rohan/).first().waitFor();
    await openProfile(page);
    await page.getByText(/Rohan/).first().waitFor();

    const secondTab = await page.context().newPage();
    await openProfile(secondTab);
    await secondTab.getByText('Login Or Signup').waitFor();

    for (const name of ['Settings', 'Log out', 'YES', 'OK']) {
      await page.getByRole('button', { name, exact: true }).last().click();
    }
    await openProfile(page);
    await page.getByText('Login Or Signup').waitFor();

    await page.setViewportSize({ width: 1280, height: 800 });
    await page.goto(url);
    await page.getByText(/^The codes are in the terminal/).waitFor();
    await page.frameLocator('iframe').getByRole('tab', { name: 'Home' }).waitFor();
  },
  { mayComplain: /403/ },
);
