/** The rows of the page from top to bottom. */
export const productDataList = [
  'carousel',
  'header',
  'colors',
  'sizes',
  'queltoX',
  'details',
  'inStore',
  'shopTheLook',
  'youMayAlsoLike',
] as const;

export type Widget = (typeof productDataList)[number];

/** A product that is still to launch has no sizes to choose, no club offers and no stores. */
export const wtwProductDataList: readonly Widget[] = [
  'carousel',
  'header',
  'colors',
  'details',
  'shopTheLook',
  'youMayAlsoLike',
];
