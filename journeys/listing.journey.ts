import { journey } from './harness';
import { thereAndBack } from './thereAndBack';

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

    // The last filter scrolls into view automatically.
    await press('price');
    const topOf = async (text: string | RegExp) => (await page.getByText(text).boundingBox())?.y ?? 0;
    while ((await topOf('₹ 5000')) > (await topOf(/^APPLY/))) await page.waitForTimeout(50);

    await press(`APPLY (${expected.length})`);
    await page.getByText(expected[0].title).waitFor();

    await thereAndBack(page, expected[12].title);
  },
);
