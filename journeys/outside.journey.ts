import assert from 'node:assert/strict';
import { journey, openCategory, saveAddress } from './harness';
import { signIn } from './signIn';

// They run in the page, where a function with a name of its own would lack the test runner's helper.

/** Like a browser that translates the page: soon after a text appears or changes, an element replaces it. */
function translate() {
  setInterval(() => {
    const texts = document.createTreeWalker(document, NodeFilter.SHOW_TEXT);
    const found: Node[] = [];
    while (texts.nextNode()) found.push(texts.currentNode);
    for (const text of found) {
      if (!text.textContent?.trim() || text.parentElement?.closest('font, script, style')) continue;
      const translated = document.createElement('font');
      translated.textContent = text.textContent;
      text.parentNode?.replaceChild(translated, text);
    }
  }, 200);
}

function fillStorage() {
  Storage.prototype.setItem = () => {
    throw new DOMException('The quota has been exceeded.', 'QuotaExceededError');
  };
}

function forbidStorage() {
  for (const name of ['localStorage', 'sessionStorage']) {
    Object.defineProperty(window, name, {
      configurable: true,
      get() {
        throw new DOMException('Access is denied for this document.', 'SecurityError');
      },
    });
  }
}

for (const [title, outside] of [
  ['On a page that the browser translates', translate],
  ['With a full storage', fillStorage],
  ['With a forbidden storage', forbidStorage],
] as const) {
  journey(
    `${title}, a guest signs in, buys for another address and finds the order`,
    async ({ page, backend }) => {
      await page.addInitScript(outside);
      await page.reload();
      const { world } = backend;
      const { customer } = world.signIn('9822200041', { name: 'Arjun Rao' });
      saveAddress(backend, customer);
      const office = { address1: 'Main Bazaar', address2: 'Office', city: 'Leh', province: 'Ladakh' };
      const { name, phone } = customer;
      world.addresses.save(customer, { ...office, zip: '194101', name, phone, default: false });
      const [, small] =
        world.catalogue.list().find(({ title }) => title === 'Roll Call White Shirt')?.variants ?? [];
      world.stock.take(Number(small.variant_id), small.inventory_quantity - 4);
      const button = (label: string | RegExp) => page.getByRole('button', { name: label }).last();

      await openCategory(page, 'Shirts');
      await page.getByText('Roll Call White Shirt').first().click();
      // Few are left of the second size.
      for (const size of [/^Size L/, /^Size S/, /^Size XL/])
        await page.getByRole('radio', { name: size }).first().click();
      await button('Add to bag').click();
      await page.getByText(/Added to bag!/).waitFor();
      await page.keyboard.press('Escape');
      await button('Open the bag, 1 in it').click();
      await button(/^pay ₹/).click();
      await signIn(page, backend, phone);
      await page.getByRole('radio', { name: /Office/ }).click();
      await button('Deliver Here').click();
      await button('Google Pay').waitFor();

      await page.goBack();
      await page.getByText(/^Office, Main Bazaar/).waitFor();
      await button(/^Quantity of/).click();
      await page.getByRole('dialog').getByText('2', { exact: true }).click();
      await page.getByText('QTY | 2').waitFor();
      await button(/^Apply coupon/).click();
      await page.getByText(/^Coupon \w+ applied!$/).waitFor();
      const price = (await button(/^pay ₹/).getAttribute('aria-label'))?.split('₹')[1];
      await button(/^pay ₹/).click();
      await button('Google Pay').click();
      await button('Approve').click();
      await page.getByRole('heading', { name: 'Order Confirmed' }).waitFor();
      const [order] = world.orders.of(customer.id);
      assert.deepEqual([order.total, order.address.city], [Math.round(Number(price) * 100), 'Leh']);

      await button(/continue shopping/i).click();
      await page.getByRole('tab', { name: 'Profile' }).click();
      await button('My orders').click();
      const site = page.frameLocator('iframe[title="Your account"]');
      await site.getByRole('link', { name: 'Roll Call White Shirt' }).waitFor();
    },
  );
}
