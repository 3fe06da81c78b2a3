import assert from 'node:assert/strict';
import { journey } from './harness';

journey(
  'A wide window shows the app in a phone',
  async ({ page }) => {
    const phone = page.frameLocator('iframe');
    await phone.getByRole('tab', { name: 'Home' }).waitFor();
    const size = await phone.locator('body').evaluate(() => [window.innerWidth, window.innerHeight]);
    assert.deepEqual(size, [412, 892]);
  },
  { size: { width: 1280, height: 800 }, mayComplain: /404/ },
);
