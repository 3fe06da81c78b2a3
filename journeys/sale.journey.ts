import { journey } from './harness';

const minute = 60_000;

journey('The sale begins while the app is open', async ({ page, backend }) => {
  // Advance the backend's and the browser's clocks to one minute before the sale.
  const { clock, sale } = backend.world;
  clock.pass(sale.start() - minute - clock.now());
  await page.clock.install({ time: clock.now() });
  await page.reload();

  const banner = page.getByRole('button', { name: 'Remind me when the sale starts' });
  await banner.scrollIntoViewIfNeeded();
  await page.getByText('Starts In').first().waitFor();

  await page.getByRole('button', { name: 'Overshirt', exact: true }).click();
  await page.getByRole('button', { name: /Half Volley Polo/ }).waitFor({ state: 'detached' });
  const overshirt = page.getByRole('button', { name: /Spare Room Overshirt in Stone/ });
  await overshirt.scrollIntoViewIfNeeded();
  await page.getByText('₹2495').first().waitFor();

  clock.pass(minute);
  await page.clock.runFor(minute);
  await page.getByText('₹1497').first().waitFor();
  await banner.waitFor({ state: 'detached' });

  await overshirt.click();
  await page.getByRole('button', { name: 'Add to bag' }).first().waitFor();
  await page.getByText('₹1497').last().waitFor();
});
