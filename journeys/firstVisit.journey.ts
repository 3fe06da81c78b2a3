import assert from 'node:assert/strict';
import { journey } from './harness';

journey('A first visit to the home tab downloads less than 1.5 MB of images', async ({ page, backend }) => {
  // Use a new page: the journey's own page has already cached the images.
  const visit = await page.context().browser()?.newPage({ viewport: page.viewportSize() });
  assert(visit);
  let moved = 0;
  visit.on('response', (response) => {
    if (!['image', 'media'].includes(response.request().resourceType())) return;
    moved += Number(response.headers()['content-length']);
  });
  // The video of the next carousel slide is the last thing loaded without interaction.
  const video = visit.waitForResponse(/\.mp4/);
  await visit.goto(backend.url);
  await (await video).finished();
  await visit.waitForLoadState('networkidle');
  await visit.close();
  assert(moved > 100_000 && moved < 1_500_000, `${moved} bytes`);
});
