import assert from 'node:assert/strict';
import sharp from 'sharp';
import { journey, openCategory, saveAddress } from './harness';
import { signIn } from './signIn';

journey('A shirt is bought, delivered, returned with a photo and refunded', async ({ page, backend }) => {
  const { world } = backend;
  const { customer } = world.signIn('9822200017', { name: 'Arjun Rao' });
  saveAddress(backend, customer);
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
  const choose = (name: string | RegExp) => page.getByRole('radio', { name }).first().click();
  const openOrders = () => page.goto(`${backend.url}/?link=${encodeURIComponent('quelto://app/order-list')}`);

  await openCategory(page, 'Shirts');
  await page.getByText('Roll Call White Shirt').first().click();
  await choose(/^Size \w+$/);
  await button('Add to bag').click();
  await page.getByText(/Added to bag!/).waitFor();
  await page.keyboard.press('Escape');
  await button('Open the bag, 1 in it').click();
  await button(/^pay ₹/).click();
  await signIn(page, backend, customer.phone);
  await button(/Deliver Here/i).click();
  await button(/Google Pay/).click();
  await button(/Approve/i).click();
  await page.getByRole('heading', { name: 'Order Confirmed' }).waitFor();

  const [order] = world.orders.of(customer.id);
  const [line] = order.lines;
  world.afterSales.advance(order, line, 'delivered');
  await openOrders();
  await button(/^Details of Roll Call White Shirt/).click();
  await button('RETURN').click();
  await choose('I got the wrong item');
  await button('Return').click();
  await button('Add a photo').click();

  const picker = page.waitForEvent('filechooser');
  await button('Choose from your photos').click();
  const create = { width: 60, height: 80, channels: 3, background: 'teal' } as const;
  const buffer = await sharp({ create }).jpeg().toBuffer();
  await (await picker).setFiles({ name: 'shirt.jpg', mimeType: 'image/jpeg', buffer });
  await button('upload').click();
  await button('Replace the photo').waitFor();
  await button('Return').click();
  await button('YES').click();
  await page.getByText('RETURN REQUESTED', { exact: true }).waitFor();
  assert.equal(line.complaint?.photos.length, 1);

  world.afterSales.advance(order, line, 'picked_up');
  world.afterSales.advance(order, line, 'refunded');
  await openOrders();
  await page.getByRole('link', { name: 'View refund' }).click();
  await page.getByText(`₹ ${order.total / 100} refunded to UPI`).waitFor();
});
