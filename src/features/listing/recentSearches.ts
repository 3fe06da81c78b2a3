/*
 * Turns a search text into the listing it leads to, remembers it on the device and, when given a
 * `dispatch`, opens its results. `resolveSearch` only picks the target; `setRecentSearches` waits
 * until the target is stored and navigates after that.
 */
import { type UnknownAction } from '@reduxjs/toolkit';
import { getLocalStorageItem, updateLocalStorageItem } from '#/core/storage';
import { navigateToPLP2 } from '#/core/utils/listings';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { type SearchChip, type SearchRedirection, setLatestSearchValue } from './searchSlice';

type Search = {
  searchValue: string;
  /** From a search text to the product types that it means. */
  map?: Record<string, string> | null;
  redirectionMap?: Record<string, SearchRedirection> | null;
  /** Without it the search is only remembered. */
  dispatch?: (action: UnknownAction) => unknown;
  voice_search?: boolean;
  isPlusStore?: boolean;
};

/** The listing that a search text leads to. */
export function resolveSearch(
  text: string,
  map: Search['map'],
  redirectionMap: Search['redirectionMap'],
): Pick<SearchChip, 'type' | 'value'> {
  // A redirection wins over a product type, and a text with neither becomes a keyword search.
  // Lookups are exact: with a map of { jeans: 'Jeans' }, "jeans" gives product_type "Jeans", but
  // "JEANS" gives search_type "JEANS".
  const redirection = redirectionMap?.[text];
  if (redirection) return { type: redirection.key, value: redirection.value };
  const productType = map?.[text];
  return productType ? { type: 'product_type', value: productType } : { type: 'search_type', value: text };
}

/** Puts a search at the front of the remembered ones and opens its results. */
export async function setRecentSearches({
  searchValue,
  map,
  redirectionMap,
  dispatch,
  voice_search = false,
  isPlusStore = false,
}: Search) {
  const target = resolveSearch(searchValue, map, redirectionMap);
  const { searchResults, recentSearches } = keysOfAsyncStorage;
  const stored = await getLocalStorageItem<{ recentSearches?: SearchChip[] }>(searchResults);
  // Compares the resolved values and not the typed texts, so two texts that mean the same product
  // type share one entry, named after the latest.
  const isSame = ({ value }: SearchChip) => value.toLowerCase() === target.value.toLowerCase();
  const others = (stored?.recentSearches ?? []).filter((search) => !isSame(search));
  const list = [{ name: searchValue, position: 1, ...target }, ...others];
  // Positions are counted anew from 1, because the new entry pushes the others down and a dropped
  // duplicate leaves a gap.
  await updateLocalStorageItem(
    searchResults,
    recentSearches,
    list.map((search, index) => ({ ...search, position: index + 1 })),
  );
  if (!dispatch) return;
  // Needed here too: for a redirection whose key is "feature", `navigateToPLP2` returns before it
  // records the search text.
  dispatch(setLatestSearchValue(searchValue));
  navigateToPLP2({
    key: target.type,
    value: target.value,
    title: searchValue,
    dispatch,
    toSearch: true,
    voice_search,
    filters: isPlusStore ? { style: 'Quelto Plus' } : {},
  });
}
