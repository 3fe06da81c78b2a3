import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { addFirebaseScreen, screenName } from '#/core/analytics';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { Chips } from '#/indexes/components';
import { getRouteParams, numberConstants, onScreenFocus, stringConstants } from '#/indexes/utils';
import { useLastSeen } from '#/ui/hooks/useLastSeen';
import { Feed, type FeedHandle } from '#/ui/organisms/Feed/Feed';
import { SearchHeader } from '../components/SearchHeader/SearchHeader';
import { Trending, TrendingChips } from '../components/Trending/Trending';
import { getRecentSearches } from '../recentSearches';
import { resetTopProductsChips } from '../searchSlice';
import type { SearchChip } from '../searchTerms';
import { useTopProducts } from '../useTopProducts';
import { SearchEntryPageStyles } from './SearchEntryPageStyles';

const searchEntryData = ['RecentSearches', 'TopSearches', 'TrendingChips', 'Trending'] as const;
const pinnedRow = [searchEntryData.indexOf('TrendingChips')];

/** What this phone was asked for last, read again each time that the shopper comes back. */
function useRecentSearches() {
  const [recent, setRecent] = useState<SearchChip[]>([]);
  onScreenFocus(() => {
    getRecentSearches().then((searches) =>
      // What a search leads to is found out again when it is tapped.
      setRecent(
        searches
          .slice(0, numberConstants.maxRecentSearches)
          .map((search) => ({ ...search, type: 'search_type' })),
      ),
    );
  });
  return recent;
}

/** Where a search starts: with a text, or with what was, is often, or is just now being looked for. */
export function SearchEntryPage() {
  const styles = SearchEntryPageStyles(usePalette());
  const { params } = getRouteParams<'SearchEntryPage'>();
  const dispatch = useAppDispatch();
  const askForProducts = useTopProducts();
  const recentSearches = useRecentSearches();
  const topSearches = useAppSelector((state) => state.search.topSearches);
  const feed = useRef<FeedHandle>(null);
  const { lastSeen: _, placeOf, onSectionLayout, ...view } = useLastSeen(searchEntryData);

  const isPlusStore = useAppSelector((state) => state.global.isPlusStore);
  // Before anything is painted, so that the products of an earlier visit do not show for a moment.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each store has its own
  useLayoutEffect(() => {
    askForProducts('');
    dispatch(resetTopProductsChips());
  }, [isPlusStore]);
  useEffect(() => {
    addFirebaseScreen(screenName.Search_Entry);
  }, []);

  const chooseType = (type: string) => {
    // Other products begin at their beginning, below the chips.
    const { top, isPassed } = placeOf('TrendingChips');
    if (isPassed) feed.current?.scrollToOffset({ offset: Math.ceil(top), animated: false });
    askForProducts(type);
  };

  const sections = {
    RecentSearches: !!recentSearches.length && (
      <Chips
        fromSearch
        wrap
        headerTitle={stringConstants.recentSearches}
        headerStyle={styles.title}
        chipsData={recentSearches}
      />
    ),
    TopSearches: !!topSearches.length && (
      <Chips
        wrap
        headerTitle={stringConstants.topSearches}
        headerStyle={styles.title}
        chipsData={topSearches}
      />
    ),
    TrendingChips: <TrendingChips onChoose={chooseType} />,
    Trending: <Trending />,
  };
  return (
    <View style={styles.screen}>
      <SearchHeader autoFocus={!params?.fromQuickAction} />
      <Feed
        ref={feed}
        stickyHeaderIndices={pinnedRow}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        {...view}
      >
        {searchEntryData.map((name) => (
          <View key={name} onLayout={onSectionLayout(name)}>
            {sections[name]}
          </View>
        ))}
      </Feed>
    </View>
  );
}
