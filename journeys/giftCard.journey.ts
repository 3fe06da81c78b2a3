import assert from 'node:assert/strict';
import { journey, saveAddress } from './harness';
import { keepLogin, signIn } from './signIn';

const shirt = 718363102;

journey('One shopper buys a gift card, another redeems it and pays with it', async ({ page, backend }) => {
  const { world } = backend;
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
  const fill = (name: string | RegExp, text: string) => page.getByRole('textbox', { name }).fill(text);
  const follow = (path: string) =>
    page.goto(`${backend.url}/?link=${encodeURIComponent(`https://www.quelto.example/${path}`)}`);

  const buyer = world.signIn('9822200001', { name: 'Arjun Rao' }).customer;
  await follow('gift-card');
  await button('Buy Now').click();
  await signIn(page, backend, buyer.phone);
  await page.getByRole('radio', { name: 'Happy Birthday E-Gift Card' }).click();
  await button('Buy Now').click();
  await page.getByRole('radio', { name: '₹ 5,000' }).click();
  await fill('Recipient Name', 'Asha');
  await fill('Phone', '9822200002');
  await fill('Email', 'asha@mail.example');
  await button('Pay ₹ 5000').click();
  await button('Google Pay').click();
  await button('Approve').click();
  await page.getByRole('heading', { name: 'Gift Card issued' }).waitFor();

  const mail = world.messages().findLast(({ to }) => to === 'asha@mail.example')?.text ?? '';
  const [, number, pin] = /(\d{16}), PIN: (\d{4})/.exec(mail) ?? [];
  await page.getByText(number).waitFor();

  const { customer: asha, token } = world.signIn('9822200002', { name: 'Asha' });
  saveAddress(backend, asha);
  world.bags.put(asha.id, shirt, 1, 'add');
  await page.goto(`${backend.url}/phone/`);
  await keepLogin(page, asha.id, token);
  await follow('checkout/cart');
  await button('View Coupons and Gift Cards').click();
  await button('Add to wallet').click();
  await fill(/Gift Card Number/, number);
  await fill(/Gift Card Pin/, pin);
  await button('Redeem').click();
  await page.getByText('₹5000 Added to wallet').waitFor();
  await page.getByText(/wallet credits applied/).waitFor();
  await page.keyboard.press('Escape');
  await button(/^(pay|place order)/i).click();
  await page.getByRole('heading', { name: 'Order Confirmed' }).waitFor();

  const charged = ({ id }: typeof asha) => world.payments.chargesOf(id).map((charge) => charge.charged);
  assert.deepEqual([charged(buyer), charged(asha)], [[5000_00], []]);
  assert.equal(world.wallets.giftCard(asha), 5000_00 - world.orders.of(asha.id)[0].total);
});
