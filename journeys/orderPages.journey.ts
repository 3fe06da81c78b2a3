import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { statusOf } from '../backend/world/orders';
import { addPastOrder, lineFor } from '../backend/world/pastOrders';
import { root } from '../scripts/programs';
import { frameReady, journey } from './harness';
import { keepLogin } from './signIn';

journey(
  "From the profile's order pages a shopper cancels, saves an invoice, returns with a photo and is paid out",
  async ({ page, backend: { world } }) => {
    const { customer, token } = world.signIn('9811700021', { name: 'Arjun' });
    const markup = '<img src=x onerror="console.error(1)">';
    customer.addresses = [{ ...world.signIn('9000000001').customer.addresses[0], address2: markup }];
    const [shirt, other] = world.catalogue
      .list()
      .filter((product) => product.shopify_product_type === 'Shirts');
    const delivered = addPastOrder(world, customer, {
      age: 5,
      status: 'delivered',
      gateway: 'cod',
      lines: [lineFor(shirt)],
    });
    const fresh = addPastOrder(world, customer, { lines: [lineFor(other)] });
    const [line] = delivered.lines;

    const site = page.frameLocator('iframe[title="Your account"]');
    const press = (name: string) => site.getByRole('button', { name, exact: true }).click();
    const follow = (name: string) => site.getByRole('link', { name }).click();
    await keepLogin(page, customer.id, token);
    await page.reload();
    await page.getByRole('tab', { name: 'Profile' }).click();
    await page.getByRole('button', { name: 'My orders' }).click();
    await frameReady(page, 'Your account');

    await follow(other.title);
    await press('Cancel order');
    await press('Yes, cancel');
    await site.getByText('Refund issued').waitFor();
    assert.ok(fresh.cancelReason);
    await page.evaluate(() => history.back());
    await site.getByRole('link', { name: other.title }).getByText('Cancelled on').waitFor();

    await follow(shirt.title);
    await follow('View invoice');
    await site.locator('#invoice-content').getByText(markup).waitFor();
    const download = page.waitForEvent('download');
    await press('DOWNLOAD BILL');
    assert.match(
      (await download).suggestedFilename(),
      new RegExp(`^invoice-${delivered.number}-\\d+\\.pdf$`),
    );
    assert.match(readFileSync(await (await download).path(), 'latin1'), /^%PDF.*DCTDecode/s);
    await page.getByRole('button', { name: 'OK', exact: true }).click();
    await frameReady(page, 'Your account');
    await press('Go back');

    await press('Return');
    await site.getByLabel('I got the wrong item').check();
    await press('Confirm return');
    await site.getByText('Upload an image before submitting your return.').waitFor();
    const photo = join(root, 'backend/media/pictures', `${shirt.preview_image}.webp`);
    await site.getByLabel('Photo of the item').setInputFiles(photo);
    await press('Confirm return');
    await site.getByText('Your reason: I got the wrong item.').waitFor();
    assert.deepEqual([statusOf(line), line.complaint?.photos.length], ['return_requested', 1]);

    world.afterSales.advance(delivered, line, 'picked_up');
    world.afterSales.advance(delivered, line, 'refunded');
    await press('Go back');
    await site.getByRole('link', { name: 'Refunds', exact: true }).click();
    await site.getByText('To Wallet').waitFor();
    await press('Transfer to bank account');
    await site.getByLabel('A bank account').check();
    const pasted = {
      'Account holder': 'Arjun Rao',
      'Account number': ' 123456789012345678',
      'Account number again': ' 1234 5678 9012 345678',
      IFSC: ' ABCD0123456',
    };
    for (const [name, text] of Object.entries(pasted)) {
      await site.getByRole('textbox', { name, exact: true }).focus();
      // Unlike `fill`, it keeps to the field's longest text.
      await page.keyboard.insertText(text);
    }
    await site.getByRole('button', { name: /^Transfer ₹/ }).click();
    await site.getByText('the account ending in 5678').waitFor();
    assert.equal(customer.wallet, 0);

    await press('Go back');
    await site.getByText('Your wallet', { exact: true }).waitFor();
    await press('Go back');
    await page.locator('iframe[title="Your account"]').waitFor({ state: 'detached' });
  },
);

journey(
  'An order page that stays open shows on the return to it that the parcel has come',
  async ({ page, backend: { world } }) => {
    const { customer, token } = world.signIn('9811700022', { name: 'Arjun' });
    const [shirt] = world.catalogue.list();
    const order = addPastOrder(world, customer, { lines: [lineFor(shirt)], status: 'shipped' });
    await keepLogin(page, customer.id, token);
    await page.reload();
    await page.getByRole('tab', { name: 'Profile' }).click();
    await page.getByRole('button', { name: 'My orders' }).click();
    await frameReady(page, 'Your account');
    const site = page.frameLocator('iframe[title="Your account"]');
    await site.getByRole('link', { name: shirt.title }).click();
    await site.getByText('Track order').waitFor();

    world.afterSales.advance(order, order.lines[0], 'delivered');
    await page.frame({ url: /account\/orders\/\d/ })?.evaluate(() => {
      const { now } = Date;
      Date.now = () => now() + 200_000;
    });
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
    await site.getByRole('button', { name: 'Return', exact: true }).waitFor();
  },
);
