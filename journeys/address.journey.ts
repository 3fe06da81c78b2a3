import assert from 'node:assert/strict';
import { journey } from './harness';
import { keepLogin } from './signIn';

journey(
  'A new shopper finds a place by search, moves the pin and saves the address',
  async ({ page, backend }) => {
    const { customer, token } = backend.world.signIn('9111111111', { name: 'Arjun' });
    await keepLogin(page, customer.id, token);
    await page.reload();
    const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
    await page.getByRole('tab', { name: 'Profile' }).click();
    await button(/address/i).click();
    await button('Add address').click();

    await button('Search Area Manually').click();
    await page.getByRole('textbox', { name: 'Search for Delivery area' }).fill('Saket');
    await button(/^Saket/).click();
    const line = page.getByText(/^Plot .*110017$/).last();
    const map = page.frameLocator('iframe[title="Map"]');
    await map.locator('.leaflet-tile-loaded').first().waitFor();
    const picked = await line.innerText();

    await map.locator('#map').hover();
    await page.mouse.down();
    await page.mouse.move(120, 180, { steps: 8 });
    await page.getByText('Finding the address…').waitFor();
    await page.mouse.up();
    const moved = await line.innerText();
    assert.notEqual(moved, picked);

    await page.getByLabel('Flat No, Building Name').fill('Flat 4');
    await button('Save Address').click();
    await button('Delete Flat 4').waitFor();
    assert.ok(moved.startsWith(customer.addresses[0].address1));
  },
);
