import assert from 'node:assert/strict';
import { journey } from './harness';
import { keepLogin } from './signIn';

journey('A club member pays and scratches the card', async ({ page, backend }) => {
  const { catalogue, stock, bags, signIn } = backend.world;
  const { customer, token } = signIn('9000000002');
  const [variantId] = catalogue
    .list({ price_min: '1499', price_max: '1499' })
    .map(({ variants }) => Number(variants[0].variant_id))
    .filter((id) => stock.available(id) > 3);
  bags.put(customer.id, variantId, 2, 'set');
  await keepLogin(page, customer.id, token);
  await page.reload();
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last();

  await page
    .getByRole('tab', { name: /Bag/ })
    .or(page.getByRole('button', { name: /^(Open )?bag/i }))
    .first()
    .click();
  await button('Change address').waitFor();
  await button(/^pay ₹/).click();
  await button('Google Pay').click();
  await button('Approve').click();

  // The click waits for the order-placed overlay to go.
  await button('Scratch here').click();
  const cover = page.getByRole('img', { name: /Scratch the card/ });
  await cover.hover({ position: { x: 40, y: 40 } });
  const box = await cover.boundingBox();
  assert.ok(box);
  await page.mouse.down();
  await page.mouse.move(box.x + box.width - 40, box.y + box.height - 40, { steps: 12 });
  await page.mouse.up();

  const overlay = page.getByRole('dialog', { name: 'Scratch card' });
  await cover.waitFor({ state: 'detached' });
  await overlay.waitFor({ state: 'detached' });
  await button('Redeem 150 X coins after your order arrives').waitFor();
});
