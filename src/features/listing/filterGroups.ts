import { sizeOrder } from '#/core/vocabulary';
import type { FacetValue, FilterFacets } from './types';

/** The backend's filter keys, in display order. */
const filtersKeys = [
  'shopify_product_type',
  'product_type',
  'Category',
  'size',
  'color',
  'pattern',
  'fit',
  'rating',
  'material',
];
/** Not offered as filters. */
const leftOut = ['style', 'occassion'];

/** Display titles that differ from the backend's keys. */
const titles: Record<string, string | undefined> = {
  shopify_product_type: 'Category',
  product_type: 'Category',
  rating: 'Customer Review',
};

/** Filter values with fewer products are hidden. */
const minProductCount = 3;

const rankOf = (size: string) => sizeOrder[size] ?? Number.POSITIVE_INFINITY;
const compare = (one: number, other: number) => (one === other ? 0 : one - other);

/** Letter sizes from small to large, then numbers. */
export function sortSizes(sizes: readonly FacetValue[]): FacetValue[] {
  const isNumber = ({ attribute_value }: FacetValue) => !Number.isNaN(Number(attribute_value));
  const by = (read: (size: string) => number) => (one: FacetValue, other: FacetValue) =>
    compare(read(one.attribute_value), read(other.attribute_value));
  return [
    ...sizes.filter((size) => !isNumber(size)).sort(by(rankOf)),
    ...sizes.filter(isNumber).sort(by(Number)),
  ];
}

/** Builds the filter sheet's groups from the response. Sort, delivery time and price have their own options. */
export function filterGroups(data: FilterFacets, qcServiceable: boolean): FilterFacets {
  const groups: FilterFacets = { 'sort by': [] };
  if (qcServiceable) groups['delivery time'] = [];
  const others = Object.keys(data).filter((key) => !filtersKeys.includes(key) && !leftOut.includes(key));
  for (const key of [...filtersKeys, ...others]) {
    const values = data[key] ?? [];
    // One value alone would narrow nothing.
    if (values.length < 2 || (key === 'size' && !values[0].attribute_value)) continue;
    const shown = key === 'rating' ? values : values.filter(({ count }) => count >= minProductCount);
    groups[titles[key] ?? key] = key === 'size' ? sortSizes(shown) : shown;
  }
  groups.price = [];
  return groups;
}
