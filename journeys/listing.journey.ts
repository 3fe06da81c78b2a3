import assert from 'node:assert/strict';
import { journey } from './harness';

journey(
  'from a category through filters to a product, and back to the same place',
  async ({ page, backend }) => {
    const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();
    const query = { product_type: 'Jeans', size: '32', sort_by: 'selling_price', sort_order: 'desc' };
    const expected = backend.world.catalogue.list(query);

    await page.getByLabel('Jeans', { exact: true }).first().click();
    await press('Filter and sort');
    await press('sort by');
    await press('Price: High to low');
    await press('size');
    await press('32');

    // The last of the filters comes into view by itself.
    await press('price');
    const topOf = async (text: string | RegExp) => (await page.getByText(text).boundingBox())?.y ?? 0;
    while ((await topOf('₹ 5000')) > (await topOf(/^APPLY/))) await page.waitForTimeout(50);

    await press(`APPLY (${expected.length})`);
    await page.getByText(expected[0].title).waitFor();

    const target = page.getByText(expected[12].title).first();
    await page.mouse.move(200, 500);
    while (!(await target.isVisible())) await page.mouse.wheel(0, 300);
    await target.scrollIntoViewIfNeeded();
    await page.waitForTimeout(400);
    const place = await target.boundingBox();
    assert(place);
    // The picture above the name is what opens the product.
    await page.mouse.click(place.x + 20, place.y - 60);
    await page.getByRole('button', { name: 'ADD TO BAG' }).waitFor();
    await page.goBack();
    await page.getByRole('button', { name: 'ADD TO BAG' }).waitFor({ state: 'hidden' });
    assert.equal((await target.boundingBox())?.y, place.y);
  },
);
