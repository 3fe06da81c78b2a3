import assert from 'node:assert/strict';
import { setTimeout as pause } from 'node:timers/promises';
import { journey, openCategory } from './harness';
import { type Path, touch } from './touch';

const at = (x: number, y: number) => ({ x, y });

journey(
  'Fingers that pull a page, or that swipe and pinch a picture, close neither',
  async ({ page }) => {
    const addToBag = page.getByRole('button', { name: 'Add to bag', exact: true }).last();
    const picture = page.getByRole('dialog').getByRole('img', { name: 'Picture 1 of' });
    const widthAfter = async (...fingers: Path[]) => {
      await touch(page, ...fingers);
      await pause(700); // a tap acts when no second one has followed
      return (await picture.boundingBox())?.width ?? 0;
    };

    await openCategory(page, 'Shirts');
    await page.getByText('Roll Call White Shirt').first().click();
    await addToBag.hover(); // waits until the page has slid in
    await touch(page, [at(200, 250), at(200, 850)]);
    await pause(1000); // by now, the browser would have reloaded the page
    await page.touchscreen.tap(200, 300);
    await page.getByRole('button', { name: 'Close', exact: true }).hover();

    assert.equal(await widthAfter([at(200, 400), at(200, 300)]), 412);
    const zoomed = await widthAfter([at(180, 400), at(60, 400)], [at(220, 400), at(340, 400)]);
    assert.ok(zoomed > 2 * 412);
    assert.equal(await widthAfter([at(200, 400), at(120, 350)]), zoomed);
    await page.touchscreen.tap(200, 400);
    await picture.waitFor({ state: 'detached' });
    await addToBag.waitFor();
  },
  { isMobile: true },
);

journey(
  'A finger that strays in a tap likes a look, and one that swipes turns to the next',
  async ({ page, backend }) => {
    await page.goto(
      `${backend.url}/?link=${encodeURIComponent('https://www.quelto.example/quelto-it/9004')}`,
    );
    await page.getByRole('heading', { name: 'Rooftop, last over' }).waitFor();
    const like = page.getByRole('button', { name: 'Like this look' }).first();
    await like.hover();
    const { x, y } = (await like.boundingBox()) ?? at(0, 0);
    await touch(page, [at(x + 12, y + 16), at(x + 12, y + 6)]);
    await page.getByRole('button', { name: 'Unlike this look' }).waitFor();
    await page.getByRole('heading', { name: 'Rooftop, last over' }).waitFor();

    await touch(page, [at(200, 600), at(200, 200)]);
    await page.getByRole('heading', { name: 'Off the 9:30 ferry' }).waitFor();
  },
  { isMobile: true },
);
