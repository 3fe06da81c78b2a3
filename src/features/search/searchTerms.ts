import { ownValue } from '#/core/utils/ownValue';

/** A chip that opens a search: what it shows, and the listing that it leads to. */
export type SearchChip = { name: string; position: number; type: string; value: string };

/** From a search text to the product types that it means. */
export type TypeMap = Record<string, string> | null | undefined;

/** From a search text to the page that it opens. */
export type RedirectionMap = Record<string, { key: string; value: string }> | null | undefined;

/** The listing that a search text leads to. */
export function resolveSearch(
  text: string,
  map: TypeMap,
  redirectionMap: RedirectionMap,
): Pick<SearchChip, 'type' | 'value'> {
  const redirection = ownValue(redirectionMap, text);
  if (redirection) return { type: redirection.key, value: redirection.value };
  const productType = ownValue(map, text);
  return productType ? { type: 'product_type', value: productType } : { type: 'search_type', value: text };
}

/** Chips for the searches that the retailer suggests. */
export const setTopSearches = (
  keys: readonly string[] | undefined,
  map: TypeMap,
  redirectionMap: RedirectionMap,
): SearchChip[] =>
  (keys ?? []).map((name) => ({ name, position: 1, ...resolveSearch(name, map, redirectionMap) }));
