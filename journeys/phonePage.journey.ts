import assert from 'node:assert/strict';
import { journey } from './harness';

journey(
  'A wide window shows the app on the phone page, with its side panels',
  async ({ page, backend }) => {
    const app = page.frameLocator('iframe');
    await app.getByRole('tab', { name: 'Home' }).waitFor();
    const size = await app.locator('body').evaluate(() => [window.innerWidth, window.innerHeight]);
    assert.deepEqual(size, [412, 892]);

    backend.world.send('98200 12345', 'Your parcel is on its way');
    await page.getByText('Your parcel is on its way').waitFor();

    const sale = page.getByRole('group', { name: 'Sale' });
    for (const phase of ['Over', 'Coming', 'Running']) {
      const answer = page.waitForResponse((each) => each.url().endsWith('/phone/api/sale'));
      await sale.getByText(phase).click();
      await answer;
      assert.equal(backend.world.sale.phase(), phase.toLowerCase());
    }
  },
  { size: { width: 1280, height: 800 } },
);
