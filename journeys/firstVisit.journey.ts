import assert from 'node:assert/strict';
import { journey } from './harness';

journey('A first visit to the home tab moves less than 1.5 MB of pictures', async ({ page, backend }) => {
  // The page that a journey begins with has loaded them already.
  const visit = await page.context().browser()?.newPage({ viewport: page.viewportSize() });
  assert(visit);
  let moved = 0;
  visit.on('requestfinished', async (request) => {
    if (!['image', 'media'].includes(request.resourceType())) return;
    moved += (await request.sizes()).responseBodySize;
  });
  // The carousel's next slide, a film, is the last thing that is loaded unasked.
  const film = visit.waitForResponse(/\.mp4/);
  await visit.goto(backend.url);
  await (await film).finished();
  await visit.waitForLoadState('networkidle');
  await visit.close();
  assert(moved > 100_000 && moved < 1_500_000, `${moved} bytes`);
});
