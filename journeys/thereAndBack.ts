import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

/** Scrolls down to a product of the listing, opens it, and comes back to find it at the same place. */
export async function thereAndBack(page: Page, title: string) {
  const target = page.getByText(title).first();
  await page.mouse.move(200, 500);
  while (!(await target.isVisible())) await page.mouse.wheel(0, 300);
  await target.scrollIntoViewIfNeeded();
  await page.waitForTimeout(400);
  const place = await target.boundingBox();
  assert(place);
  // The image above the name is what opens the product.
  await page.mouse.click(place.x + 20, place.y - 60);
  await page.getByRole('button', { name: 'ADD TO BAG' }).waitFor();
  await page.goBack();
  await page.getByRole('button', { name: 'ADD TO BAG' }).waitFor({ state: 'hidden' });
  assert.equal((await target.boundingBox())?.y, place.y);
}
