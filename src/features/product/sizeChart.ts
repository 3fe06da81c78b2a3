/*
 * Turns size chart data into what a chart table needs: rows, column keys, column widths, sheet
 * heights and measuring pictures. Rows come first, since the columns are read from them and the
 * widths depend on the number of columns. Shoes take a path of their own, as they are not split by
 * fit and sleeve.
 */
import { s, vs } from '#/core/theme';
import { filterFitSleeve, getFit, getSleeves } from '#/core/utils/sizeChart';
import { formatString } from '#/core/utils/text';
import { screenWidth, sizeChartImages } from '#/core/vocabulary';
import { appAssetsBaseUrl } from '#/net/settings';
import type { SizeChartRow } from './types';

export const footLength = 'FOOT LENGTH (in cm)';

type Row = Record<string, string | number | null | undefined>;

type Garment = { productType?: string; fit?: string | null; sleeves?: string | null };

/** Rows for one fit and sleeve; undefined until the type's chart has loaded. */
export function getChartRows(
  charts: Record<string, SizeChartRow[] | undefined>,
  { productType, fit = null, sleeves = null }: Garment,
): Row[] | undefined {
  // A missing type gives an empty list, which differs from the undefined of a chart still loading.
  if (!productType) return [];
  const rows = charts[productType];
  if (productType !== 'Shoes') {
    const type = [fit, sleeves, productType] as const;
    return filterFitSleeve(rows, getFit(...type), getSleeves(...type));
  }
  // The sort works on the new array from map, so the chart passed in keeps its order.
  return rows
    ?.map(({ foot_length, ...row }) => ({ ...row, [footLength]: foot_length }))
    .sort((a, b) => Number(a.size) - Number(b.size));
}

/**
 * Keys come from the first row alone, with size moved to the front.
 */
export const getColumns = (rows: Row[] = []): string[] =>
  rows.length ? ['size', ...Object.keys(rows[0]).filter((key) => key !== 'size')] : [];

/** Sheet heights for the size list and for the chart. */
export const getModalHeight = (sizeCount: number, chartRowCount: number) => ({
  modal: vs(Math.ceil(sizeCount / 2) * 40 + 200),
  chart: vs((chartRowCount + 1) * 27 + 200),
});

/**
 * Size has a fixed width and the others share the rest: with 5 columns, each takes a quarter.
 */
export const getWidth = (key: string, columnCount: number) =>
  key.toLowerCase() === 'size' ? s(50) : (screenWidth - s(74)) / (columnCount - 1);

const pictures: typeof sizeChartImages = {
  ...sizeChartImages,
  sweaters: { front: '/sweaters/sweaters-front.jpg', back: '/sweaters/sweaters-back.jpg' },
  shoes: { front: '/shoes/shoes-front.jpg', back: '/shoes/shoes-back.jpg' },
};

/** How-to-measure image URLs; some product types have none. */
export function getHowToMeasureImage(productType = ''): { front?: string; back?: string } {
  const key = formatString(productType);
  // An own-key check keeps inherited names such as "constructor" from passing as a picture entry.
  if (!Object.hasOwn(pictures, key)) return {};
  const urlOf = (file: string) => `${appAssetsBaseUrl}how-to-measure/how-to-measure${file}`;
  return { front: urlOf(pictures[key].front), back: urlOf(pictures[key].back) };
}
