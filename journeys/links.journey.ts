import type { FrameLocator } from 'playwright-core';
import { journey } from './harness';
import { signIn } from './signIn';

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

const web = 'https://www.quelto.example';

journey(
  'A link at the start waits for the sign-in; further links open over whatever is in front',
  async ({ page, backend }) => {
    const app = page.frameLocator('iframe');
    const site = app.frameLocator('iframe:visible');
    await page.goto(`${backend.url}/phone/?link=${encodeURIComponent(`${web}/account/orders`)}`);
    await signIn(app, backend, '9000000002');
    await site
      .getByText(/^Order #/)
      .first()
      .waitFor();

    const pages: [link: string, text: string, within?: FrameLocator][] = [
      [`${web}/x-transactions`, 'Cashback on your order'],
      [`${web}/quelto-it`, 'SHOP THE STYLES'],
      [`${web}/gift-card/faqs`, 'How much can I give?'],
      ['quelto://app/order-list', 'Order Number'],
      [`${web}/join-quelto-squad`, 'Paid Gigs'],
      [`${web}/account`, 'Kabir Nair'],
      [`${web}/help-center`, 'You have no tickets yet.', site],
      ['https://www.quelto-it.example/collections/new-drops', 'Worth the Wait'],
    ];
    for (const [link, text, within = app] of pages) {
      await page.getByLabel('Open a link').fill(link);
      await page.keyboard.press('Enter');
      await within.getByText(text).filter({ visible: true }).first().waitFor();
    }
  },
  { size: { width: 1280, height: 950 } },
);
