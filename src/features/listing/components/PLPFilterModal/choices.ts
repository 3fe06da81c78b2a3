import type { DeliverySla } from '#/core/globalSlice';
import { getEDDText } from '#/core/utils/dates';
import type { ListingFilters } from '../../types';

export const min_price = 0;
export const max_price = 5000;

/** A sheet label and its query parameters. */
type Option = { label: string; params: ListingFilters };

const [popular, ...otherOrders]: Option[] = [
  { label: 'Popular', params: { sort_by: 'sort_rank', sort_order: 'asc' } },
  { label: 'NEW', params: { sort_by: 'published_at', sort_order: 'desc' } },
  { label: 'Price: High to low', params: { sort_by: 'selling_price', sort_order: 'desc' } },
  { label: 'Price: low to high', params: { sort_by: 'selling_price', sort_order: 'asc' } },
  { label: 'Avg. Customer Review', params: { sort_by: 'average_rating', sort_order: 'desc' } },
];
export const sortByData = [popular, ...otherOrders];

export const deliveryTimeData = (deliverySla: DeliverySla): Option[] => [
  { label: '60 mins', params: { quick_com: true } },
  { label: getEDDText(Number(deliverySla)), params: { quick_com: false } },
];

const isChosen =
  (filters: ListingFilters) =>
  ({ params }: Option) =>
    Object.entries(params).every(([name, value]) => filters[name] === value);

export const chosenOrder = (filters: ListingFilters) =>
  'sort_by' in filters ? sortByData.find(isChosen(filters))?.label : popular.label;

export const chosenDelivery = (filters: ListingFilters, deliverySla: DeliverySla) =>
  deliveryTimeData(deliverySla).find(isChosen(filters))?.label;

/** Selected values of a multi-select group. */
export const chosenValues = (filters: ListingFilters, group: string) =>
  String(filters[group] ?? '')
    .split(',')
    .filter(Boolean);

const without = (filters: ListingFilters, name: string): ListingFilters =>
  Object.fromEntries(Object.entries(filters).filter(([key]) => key !== name));

const isWhole = (value: string) => /^\d+$/.test(value);

/** Numbers ascending, then the rest, so that the request does not depend on the order of the taps. */
const inOrder = (values: string[]) => [
  ...values.filter(isWhole).sort((a, b) => Number(a) - Number(b)),
  ...values.filter((value) => !isWhole(value)),
];

export function toggleValue(filters: ListingFilters, group: string, value: string): ListingFilters {
  const chosen = chosenValues(filters, group);
  const values = chosen.includes(value) ? chosen.filter((each) => each !== value) : [...chosen, value];
  return values.length ? { ...filters, [group]: inOrder(values).join() } : without(filters, group);
}

export const toggleDelivery = (filters: ListingFilters, { params }: Option): ListingFilters =>
  filters.quick_com === params.quick_com ? without(filters, 'quick_com') : { ...filters, ...params };

export const priceRange = ({ price_min, price_max }: ListingFilters): [number, number] => [
  Number(price_min) || min_price,
  Number(price_max) || max_price,
];

/** Sets only the moved end, and omits it at its limit: some products cost more than the slider's maximum. */
export function withPrice(filters: ListingFilters, end: 'price_min' | 'price_max', price: number) {
  const limit = end === 'price_min' ? min_price : max_price;
  return price === limit ? without(filters, end) : { ...filters, [end]: price };
}

/** How many choices a group's title shows. */
export function getFilterCount(filters: ListingFilters, group: string): number {
  if (group === 'sort by') return [popular.label, undefined].includes(chosenOrder(filters)) ? 0 : 1;
  if (group === 'delivery time' || group === 'price') return 0;
  return chosenValues(filters, group).length;
}
