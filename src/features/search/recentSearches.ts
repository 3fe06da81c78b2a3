import type { UnknownAction } from '@reduxjs/toolkit';
import { getLocalStorage, updateLocalStorageItem } from '#/core/storage';
import { keysOfAsyncStorage } from '#/core/vocabulary';
import { navigateToPLP2 } from '#/features/listing/openListing';
import { setLatestSearchValue } from './searchSlice';
import { type RedirectionMap, resolveSearch, type SearchChip, type TypeMap } from './searchTerms';

type Search = {
  searchValue: string;
  map?: TypeMap;
  redirectionMap?: RedirectionMap;
  /** Without it the search is only remembered. */
  dispatch?: (action: UnknownAction) => unknown;
  voice_search?: boolean;
  isPlusStore?: boolean;
};

const { searchResults, recentSearches } = keysOfAsyncStorage;

const isSearch = (search?: Partial<SearchChip> | null) =>
  typeof search?.name === 'string' && typeof search.value === 'string';

/** Stored searches, newest first, without malformed entries. */
export async function getRecentSearches(): Promise<SearchChip[]> {
  const stored = await getLocalStorage<SearchChip[]>(searchResults, recentSearches);
  return Array.isArray(stored) ? stored.filter(isSearch) : [];
}

/** Replaces an earlier search with the same value, ignoring case. */
async function remember(latest: SearchChip) {
  const isOther = ({ value }: SearchChip) => value.toLowerCase() !== latest.value.toLowerCase();
  const list = [latest, ...(await getRecentSearches()).filter(isOther)];
  await updateLocalStorageItem(
    searchResults,
    recentSearches,
    list.map((search, index) => ({ ...search, position: index + 1 })),
  );
}

/** Opens the results of a search and puts it at the front of the remembered ones. */
export async function setRecentSearches({
  searchValue,
  map,
  redirectionMap,
  dispatch,
  voice_search = false,
  isPlusStore = false,
}: Search) {
  const target = resolveSearch(searchValue, map, redirectionMap);
  if (dispatch) {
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
  await remember({ name: searchValue, position: 1, ...target });
}
