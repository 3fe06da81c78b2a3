/** The chip of all product types. */
export const allTypes = 'All';

/** An "All" chip plus one chip for each type in a response's `product_types`. */
export const typeChips = (types: Record<string, number | string>) => [
  { name: allTypes, position: 1, value: '' },
  ...Object.entries(types).map(([name, value], index) => ({
    name,
    position: index + 2,
    value: String(value),
  })),
];

/** The API's product type for a chip; empty for "All". */
export const typeOfChip = (chip: string) => (chip === allTypes ? '' : chip);
