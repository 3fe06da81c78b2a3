import {
  addClevertapEvent,
  addFirebaseEvent,
  eventName,
  facebookEventName,
  logFacebookEvent,
} from '#/core/analytics';
import { useAppStore } from '#/core/store';
import { heavyHaptic } from '#/core/utils/haptics';
import { setRecentSearches } from './recentSearches';

export const addToClevertap = (search_term: string) => addClevertapEvent(eventName.Search, { search_term });
export const addToFirebase = (search_term: string) => addFirebaseEvent(eventName.Search, { search_term });

/** Opens what a typed or spoken text leads to. */
export function useSearch() {
  const { dispatch, getState } = useAppStore();
  return (text: string, voice_search = false) => {
    const term = text.trim();
    if (!term) return;
    heavyHaptic();
    const { search, global } = getState();
    setRecentSearches({
      searchValue: term.toLowerCase(),
      map: search.searchProductTypeMapping,
      redirectionMap: search.searchRedirectionMapping,
      dispatch,
      voice_search,
      isPlusStore: global.isPlusStore,
    });
    addToClevertap(term);
    addToFirebase(term);
    logFacebookEvent(facebookEventName.Search);
  };
}
