import assert from 'node:assert/strict';
import { statusOf } from '../backend/world/orders';
import { addPastOrder, lineFor } from '../backend/world/pastOrders';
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

journey(
  'A double click at the staff’s desk moves one order, not the next one too',
  async ({ page, backend: { world } }) => {
    const { customer } = world.signIn('9822200018');
    const [shirt] = world.catalogue.list();
    const parcel = () =>
      addPastOrder(world, customer, { lines: [lineFor(shirt)], age: 3, status: 'out_for_delivery' });
    const parcels = [parcel(), parcel()];
    await page.locator('summary', { hasText: 'Orders' }).click();
    const refused = page
      .getByRole('listitem')
      .filter({ hasText: new RegExp(parcels.map(({ number }) => number).join('|')) })
      .getByRole('button', { name: 'Refused' });
    await refused.last().waitFor();
    // The first row can vanish between the two clicks, which brings the next one under the second.
    await refused.evaluateAll((buttons: HTMLElement[]) => {
      for (const button of buttons) button.click();
    });
    await refused.nth(1).waitFor({ state: 'detached' });
    await page.waitForResponse((each) => each.url().endsWith('/phone/api'));
    const statuses = parcels.map(({ lines }) => statusOf(lines[0]));
    assert.deepEqual(statuses.sort(), ['cancelled', 'out_for_delivery']);
  },
  { size: { width: 1280, height: 800 } },
);
