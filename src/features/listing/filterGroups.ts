import { sizeOrder } from '#/core/vocabulary';
import type { FacetValue, FilterFacets } from './types';

/** The server's names of what a listing can be narrowed by, in the order in which they are shown. */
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

/** Groups that go by another name than the server's. */
const titles: Record<string, string | undefined> = {
  shopify_product_type: 'Category',
  product_type: 'Category',
  rating: 'Customer Review',
};

/** A value of fewer products is not worth its place. */
const worthShowing = 3;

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

/** What the filter sheet offers, made of the server's answer. Sort, delivery time and price bring their own choices. */
export function filterGroups(data: FilterFacets, qcServiceable: boolean): FilterFacets {
  const groups: FilterFacets = { 'sort by': [] };
  if (qcServiceable) groups['delivery time'] = [];
  const others = Object.keys(data).filter((key) => !filtersKeys.includes(key) && !leftOut.includes(key));
  for (const key of [...filtersKeys, ...others]) {
    const values = data[key] ?? [];
    // One value alone would narrow nothing.
    if (values.length < 2 || (key === 'size' && !values[0].attribute_value)) continue;
    const shown = key === 'rating' ? values : values.filter(({ count }) => count >= worthShowing);
    groups[titles[key] ?? key] = key === 'size' ? sortSizes(shown) : shown;
  }
  groups.price = [];
  return groups;
}
