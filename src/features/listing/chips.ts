import type { ListingChip, ListingFilters } from './types';

/** The first chip of every listing. */
export const firstChip: ListingChip = { attribute_label: 'ALL', attribute_name: '', attribute_value: '' };

/** What a chip adds to the listing's query. */
export function getChipParams({ attribute_name: name, attribute_value: value }: ListingChip): ListingFilters {
  if (!name) return {};
  return name === 'sort_by' ? { sort_by: value, sort_order: 'desc' } : { [name]: value };
}
