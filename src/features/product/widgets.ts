/** The rows of the page from top to bottom. */
export const iosList = [
  { widget: 'header', id: 1 },
  { widget: 'colors', id: 3 },
  { widget: 'sizes', id: 4 },
  { widget: 'queltoX', id: 5 },
  { widget: 'details', id: 6 },
  { widget: 'inStore', id: 6.5 },
  { widget: 'shopTheLook', id: 7 },
  { widget: 'youMayAlsoLike', id: 8 },
] as const;

export const androidList = [{ widget: 'carousel', id: 0 }, ...iosList] as const;

/** A product that is still to launch has no sizes to choose, no club offers and no stores. */
export const wtwIosList = [
  { widget: 'header', id: 1 },
  { widget: 'colors', id: 3 },
  { widget: 'details', id: 4 },
  { widget: 'shopTheLook', id: 5 },
  { widget: 'youMayAlsoLike', id: 6 },
] as const;

export const wtwAndroidList = [{ widget: 'carousel', id: 0 }, ...wtwIosList] as const;

export const productDataList = androidList;
export const wtwProductDataList = wtwAndroidList;

export type Widget = (typeof productDataList)[number]['widget'];
