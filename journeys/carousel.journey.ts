import { journey } from './harness';

journey('A shopper turns the carousel by mouse and wheel, and opens a slide', async ({ page }) => {
  const slide = (number: number) => page.getByLabel(new RegExp(`^${number} of \\d+$`)).first();
  const listing = page.getByRole('heading', { name: 'Shop layers' });
  await slide(1).waitFor();

  await page.mouse.move(300, 350);
  await page.mouse.down();
  await page.mouse.move(200, 350, { steps: 5 });
  await page.mouse.move(120, 350, { steps: 5 });
  await page.mouse.up();
  await slide(2).waitFor();

  // One wheel gesture moves one slide, whatever its distance.
  await page.mouse.wheel(900, 0);
  await slide(3).waitFor();
  await page.mouse.wheel(-900, 0);
  await slide(2).waitFor();

  // Dragging must not count as a click.
  if (await listing.isVisible()) throw new Error('A drag opened a slide.');
  await page.mouse.click(200, 350);
  await listing.waitFor();
});
