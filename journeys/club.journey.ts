import assert from 'node:assert/strict';
import { journey } from './harness';
import { keepLogin } from './signIn';

journey('A member picks a streak gift, buys, and collects the order’s coins', async ({ page, backend }) => {
  const { afterSales, bags, catalogue, coins, orders, signIn, stock } = backend.world;
  const { customer, token } = signIn('9000000005');
  const balanceBefore = coins.balance(customer) / 100;
  const [variantId] = catalogue
    .list({ price_min: '1499', price_max: '1499' })
    .map(({ variants }) => Number(variants[0].variant_id))
    .filter((id) => stock.available(id) > 3);
  bags.clear(customer.id);
  bags.put(customer.id, variantId, 2, 'set');
  await keepLogin(page, customer.id, token);
  await page.reload();
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
  const openProfile = () => page.getByRole('tab', { name: 'Profile' }).click();

  await openProfile();
  await page.getByText('Avail Now').click();
  await button(/^6th Order.*You are 1 order away/).waitFor();
  await button(/^10th Order.*You are 5 orders away/).waitFor();
  await button(/^3rd Order - Free Gift Unlocked/).click();
  await page.getByRole('button', { name: 'Add to bag' }).nth(3).click();
  await page.getByRole('dialog').getByRole('button', { name: /^M\b/ }).click();

  await button('Change address').waitFor();
  await button(/^pay ₹2,?998/).click();
  await button('Google Pay').click();
  await button('Approve').click();
  await button('Scratch here').waitFor();
  const [order] = orders.of(customer.id).slice(-1);
  assert.deepEqual(order.lines.map(({ price }) => price).sort(), [0, 1499_00]);
  for (const line of order.lines) afterSales.advance(order, line, 'delivered');

  await page.goto(backend.url);
  await openProfile();
  await button(/X Coins/).click();
  await page.getByText('On the way').click();
  await button(`Redeem the coins of order ${order.number}`).click();
  await page.getByRole('heading', { name: 'Collect 150 QUELTOX coins' }).waitFor();
  await page.getByRole('checkbox').click();
  await button('Confirm').dblclick();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await page.getByText('All Points').click();
  await page.getByText('+ 150 Points').waitFor();
  await page
    .getByText(String(balanceBefore + 150), { exact: true })
    .last()
    .waitFor();
  assert.ok(order.lines.every(({ isFinal }) => isFinal));
});
