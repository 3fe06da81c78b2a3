import assert from 'node:assert/strict';
import { journey, openCategory, saveAddress } from './harness';
import { signIn } from './signIn';

journey('A guest picks a shirt, signs in, is declined once and pays', async ({ page, backend }) => {
  const { world } = backend;
  const { customer } = world.signIn('9822200001', { name: 'Arjun Rao' });
  saveAddress(backend, customer);
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last();

  await openCategory(page, 'Shirts');
  await page.getByText('Roll Call White Shirt').first().click();
  await page
    .getByRole('radio', { name: /^Size \w+$/ })
    .first()
    .click();
  await page.getByRole('button', { name: 'Add to bag', exact: true }).last().click();
  await page.getByText(/Added to bag!/).waitFor();
  await page.keyboard.press('Escape');
  await button('Open the bag, 1 in it').click();

  const price = (await button(/^pay ₹/).getAttribute('aria-label'))?.split('₹')[1];
  await button(/^pay ₹/).click();
  await signIn(page, backend, customer.phone);
  await button('Deliver Here').click();

  // The browser's back button goes past the address step, like the back key.
  await button('Google Pay').waitFor();
  await page.goBack();
  await button('Google Pay').waitFor({ state: 'detached' });
  await button('Change address').waitFor();
  await button(/^pay ₹/).click();

  // The second tap must not close the sheet that opens under it.
  await button('Google Pay').dblclick();
  await button('Decline').click();
  await button('Retry Payment').click();
  await button('Approve').click();
  await page.getByRole('heading', { name: 'Order Confirmed' }).waitFor();

  const charges = world.payments.chargesOf(customer.id).map(({ charged }) => charged);
  assert.deepEqual(charges, [Math.round(Number(price) * 100)]);
  assert.equal(world.orders.of(customer.id).length, 1);
});
