import type { Page } from 'playwright-core';
import { journey, openCategory } from './harness';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();
const failure = (page: Page) => page.getByText('Please check your connection and try again.').last();

journey(
  'Code that cannot be downloaded is asked for again, and the shop stays usable',
  async ({ page }) => {
    const profile = page.getByRole('tab', { name: 'Profile' });
    await page.route(/LoginModal|Screens/, (request) => request.abort());
    await page.reload();
    await profile.click();
    await failure(page).waitFor();
    await button(page, 'Try again').click();
    await failure(page).waitFor();
    await page.keyboard.press('Escape');
    await openCategory(page, 'Shirts');
    await failure(page).waitFor();
    await button(page, 'Close').click();
    await openCategory(page, 'Shirts');
    await failure(page).waitFor();

    await page.unroute(/LoginModal|Screens/);
    await button(page, 'Try again').click();
    await page.getByText('Roll Call White Shirt').first().waitFor();
    await profile.click();
    await page.getByText('Login Or Signup').waitFor();
  },
  { mayComplain: /ERR_FAILED/ },
);

journey(
  'A retry reloads the page when nothing else brings the code',
  async ({ page, backend }) => {
    const retry = async () => {
      await page.getByRole('tab', { name: 'Profile' }).click();
      await failure(page).waitFor();
      const reload = page.waitForEvent('load');
      await button(page, 'Try again').click();
      await reload;
    };
    // Something else has arrived under the file's name.
    await page.route(/LoginModal/, (request) =>
      request.fulfill({ contentType: 'text/javascript', body: '' }),
    );
    await retry();

    // The files of an old version are gone. The new page names other files, which hold the same code here.
    await page.unroute(/LoginModal/);
    await page.route(`${backend.url}/`, async (request) => {
      const response = await request.fetch();
      await request.fulfill({ response, body: (await response.text()).replaceAll('.js"', '.js?new"') });
    });
    await page.route(/LoginModal/, (request) => request.fulfill({ status: 404 }));
    await retry();
  },
  { mayComplain: /404/ },
);
