import assert from 'node:assert/strict';
import { frameReady, journey } from './harness';
import { signIn } from './signIn';

const phone = '9111111111';
const shirt = { product_id: 7183631, product_variant_id: 718363102, size: 'M', quantity: 1, type: 'cart' };

journey(
  'A guest registers, finds a place by search, moves the pin, saves, and the bag delivers there',
  async ({ page, backend }) => {
    await page.evaluate((bag) => localStorage.setItem('cart', bag), JSON.stringify({ cartItems: [shirt] }));
    await page.reload();
    const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
    await page.getByRole('tab', { name: 'Bag' }).click();
    await button('pay ₹1699').click();
    await signIn(page, backend, phone);
    await page.getByRole('textbox', { name: /name/i }).fill('Arjun Rao');
    await page.getByRole('textbox', { name: /email/i }).fill('arjun@mail.example');
    await button('Continue').click();

    await button('Search Area Manually').click();
    await page.getByRole('textbox', { name: 'Search for Delivery area' }).fill('Saket');
    await button(/^Saket/).click();
    const line = page.getByText(/^Plot .*110017$/).last();
    const map = page.frameLocator('iframe[title="Map"]');
    await map.locator('.leaflet-tile-loaded').first().waitFor();
    const picked = await line.innerText();

    await frameReady(page, 'Map');
    await map.locator('#map').hover();
    await page.mouse.down();
    await page.mouse.move(120, 180, { steps: 8 });
    await page.getByText('Finding the address…').waitFor();
    await page.mouse.up();
    const moved = await line.innerText();
    assert.notEqual(moved, picked);

    await button('Save Address').click();
    await page.getByText('This is a mandatory field').waitFor();
    await page.getByLabel('Flat No, Building Name').fill('Flat 4');
    await button('Save Address').click();
    await button('Change address').waitFor();
    const [{ address1 }] = backend.world.customers.byPhone(phone)?.addresses ?? [];
    assert.ok(moved.startsWith(address1));
    await page.getByText(`Flat 4, ${address1}`).waitFor();

    await button('Change address').click();
    await page.getByRole('radio', { name: /Flat 4/, checked: true }).waitFor();
    const box = await button('Deliver Here').boundingBox();
    assert.ok(box && box.y + box.height <= 892, 'the footer is inside the window');
    await button('Deliver Here').click();
    await page.getByRole('heading', { name: 'Payment' }).waitFor();
    await page.getByText('Delivering to Address').filter({ visible: true }).first().waitFor();
    await page.goBack();
    await button('pay ₹1699').click();
    await page.getByRole('heading', { name: 'Payment' }).waitFor();
  },
  { isMobile: true },
);
