type Row = { fit?: string | null; sleeves?: string | null; sleeve_length?: string | number | null };
type Text = string | null | undefined;

/** The rows of one fit and sleeve, without the columns that are the same in all of them. */
export function filterFitSleeve<SizeRow extends Row>(
  rows: SizeRow[] | null | undefined,
  fit: Text,
  sleeves: Text,
) {
  return rows
    ?.filter((row) => (!fit || row.fit === fit) && (!sleeves || row.sleeves === sleeves))
    .map(({ fit: _fit, sleeves: _sleeves, sleeve_length, ...row }) => {
      if (sleeve_length) return { ...row, sleeve: sleeve_length };
      return sleeve_length === undefined ? row : { ...row, sleeve_length };
    });
}

// Default fits by product type, for products with neither fit nor sleeve.
const usualFits: Record<string, string[]> = {
  'Relaxed Fit': ['Overshirts', 'Jackets'],
  'Regular Fit': ['Shirts', 'T-Shirts', 'Trousers', 'Joggers', 'Shorts', 'Hoodies', 'Chinos', 'Boxers'],
  'Slim Fit': ['Cargo Pants', 'Jeans', 'Sweaters', 'Sweat Shirts'],
};
const fullSleeved = ['Overshirts', 'Shirts', 'T-Shirts', 'Blazers'];

export function getFit(fit: string | null, sleeve: string | null, productType: string | null): string | null {
  if (fit !== null || sleeve !== null) return fit;
  return Object.keys(usualFits).find((usual) => usualFits[usual].includes(productType ?? '')) ?? null;
}

export function getSleeves(
  fit: string | null,
  sleeve: string | null,
  productType: string | null,
): string | null {
  if (fit !== null || sleeve !== null) return sleeve;
  return fullSleeved.includes(productType ?? '') ? 'Full Sleeve' : null;
}
