import { type UnknownAction } from '@reduxjs/toolkit';
import { getLocalStorageItem, updateLocalStorageItem } from '#/core/storage';
import { navigateToPLP2 } from '#/core/utils/listings';
import { keysOfAsyncStorage } from '#/core/vocabulary';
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
  const isSame = ({ value }: SearchChip) => value.toLowerCase() === target.value.toLowerCase();
  const others = (stored?.recentSearches ?? []).filter((search) => !isSame(search));
  const list = [{ name: searchValue, position: 1, ...target }, ...others];
  await updateLocalStorageItem(
    searchResults,
    recentSearches,
    list.map((search, index) => ({ ...search, position: index + 1 })),
  );
  if (!dispatch) return;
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
