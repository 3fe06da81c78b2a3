import { forgetEvents, recordedEvents } from '#/platform/analyticsRecord';
import { getSKU } from './description';
import { addPDPonLoadEvents } from './events';
import { getCarouselData } from './media';
import { footLength, getChartRows, getColumns } from './sizeChart';
import { sizeLabel } from './sizes';
import type { ProductDetailRecord } from './types';

const shirt: ProductDetailRecord = {
  id: 1,
  shopify_product_id: 11,
  title: 'A shirt',
  shopify_product_type: 'Shirts',
  mrp: 1000,
  selling_price: 800,
  preview_image: 'A',
  images: ['A', 'B', 'C'],
  variants: [],
};
const special = { fit: 'Slim Fit', style: 'Casual', collar: 'Polo', color: '["Black"]' };

test.each<[string, Partial<ProductDetailRecord>, string]>([
  ['little to say', {}, 'A B C'],
  ['three special things', { ...special, color: '' }, 'A B C'],
  ['four special things', special, 'A B A* C'],
  ['a film', { ...special, videos: ['V'] }, 'A B V(B) A* C'],
  ['more films than pictures', { images: ['A', 'B'], videos: ['V', 'W'] }, 'A B V(B) W'],
  ['many pictures', { ...special, images: [...'ABCDEFGHIJ'] }, 'A B A* C D E F G'],
  ['one picture', { ...special, images: ['A'] }, 'A A*'],
  ['no pictures', { ...special, images: [] }, ''],
])('builds the carousel for a product with %s', (_, fields, pages) => {
  const { pdpCarouselData } = getCarouselData({ ...shirt, ...fields });
  const shown = pdpCarouselData.map(
    ({ media_url, position, thumbnail_url }) =>
      `${media_url}${position < 0 ? '*' : ''}${thumbnail_url ? `(${thumbnail_url})` : ''}`,
  );
  expect(shown.join(' ')).toBe(pages);
});

test('the spotlight lists the first five highlights, with plain colour names', () => {
  const { productSpotlightData } = getCarouselData({
    ...shirt,
    ...special,
    pattern: 'Solid',
    sleeves: 'Full Sleeve',
  });
  expect(productSpotlightData.map(({ key }) => key).join()).toBe('Fit,Style,Collar,Pattern,Sleeve Length');
  expect(getCarouselData({ ...shirt, ...special }).productSpotlightData.at(-1)?.value).toBe('Black');
});

test('a size chart shows the rows of the fit, or of the type’s default fit', () => {
  const charts = {
    Shirts: [
      { size: 'M', fit: 'Slim Fit', sleeves: 'Full Sleeve', chest: 40, sleeve_length: 24 },
      { size: 'M', fit: 'Regular Fit', sleeves: 'Full Sleeve', chest: 42, sleeve_length: 24 },
    ],
    Shoes: [
      { size: '10', foot_length: 28 },
      { size: '9', foot_length: 27 },
    ],
  };
  const slim = getChartRows(charts, { productType: 'Shirts', fit: 'Slim Fit', sleeves: 'Full Sleeve' });
  expect(slim).toEqual([{ size: 'M', chest: 40, sleeve: 24 }]);
  expect(getColumns(slim)).toEqual(['size', 'chest', 'sleeve']);
  expect(getChartRows(charts, { productType: 'Shirts' })).toMatchObject([{ chest: 42 }]);
  expect(getChartRows(charts, { productType: 'Shoes' })).toEqual([
    { size: '9', [footLength]: 27 },
    { size: '10', [footLength]: 28 },
  ]);
  expect(getChartRows(charts, { productType: 'Jeans' })).toBeUndefined();
});

test.each([
  ['<p>Soft.</p><p>sku:<span class="x">AB-12</span></p>', 'AB-12'],
  ['<p>SKU: <b>AB-12</b></p>', undefined],
  [undefined, undefined],
])('the SKU in %j is %j', (description, sku) => {
  expect(getSKU(description)).toBe(sku);
});

test('a product view is logged to every analytics provider, in order', () => {
  forgetEvents();
  addPDPonLoadEvents(shirt, true, true);
  expect(recordedEvents().map(({ receiver, name }) => `${receiver} ${name}`)).toEqual([
    'clevertap view_item',
    'firebase view_item',
    'firebase view_plus_store_item',
    'firebase view_item_qc',
    'facebook view_item',
    expect.stringMatching(/^firebase /),
  ]);
});

test('a screen reader hears what the marks on a size show', () => {
  const quick = { total_quick_com_inventory: 2 };
  expect(sizeLabel('M', quick, 4)).toBe('M, 4 left, quick delivery');
  expect(sizeLabel('M', quick, 0)).toBe('M, sold out');
  expect(sizeLabel('M', {}, 40)).toBe('M');
});
