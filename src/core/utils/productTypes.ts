/** The chip of all product types. */
export const allTypes = 'All';

/** A chip for all products and one for each type among them, which an answer names in `product_types`. */
export const typeChips = (types: Record<string, number | string>) => [
  { name: allTypes, position: 1, value: '' },
  ...Object.entries(types).map(([name, value], index) => ({
    name,
    position: index + 2,
    value: String(value),
  })),
];

/** The product type that the services know a chip by; empty for all. */
export const typeOfChip = (chip: string) => (chip === allTypes ? '' : chip);
