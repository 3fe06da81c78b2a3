import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { addFirebaseScreen, screenName } from '#/core/analytics';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { Chips } from '#/indexes/browsingComponents';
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

/** Recent searches, reloaded whenever the screen regains focus. */
function useRecentSearches() {
  const [recent, setRecent] = useState<SearchChip[]>([]);
  onScreenFocus(() => {
    getRecentSearches().then((searches) =>
      // A search's target is resolved again on tap.
      setRecent(
        searches
          .slice(0, numberConstants.maxRecentSearches)
          .map((search) => ({ ...search, type: 'search_type' })),
      ),
    );
  });
  return recent;
}

/** Search field with recent searches, top searches and trending products. */
export function SearchEntryPage() {
  const styles = SearchEntryPageStyles(usePalette());
  const { params } = getRouteParams<'SearchEntryPage'>();
  const dispatch = useAppDispatch();
  const requestProducts = useTopProducts();
  const recentSearches = useRecentSearches();
  const topSearches = useAppSelector((state) => state.search.topSearches);
  const feed = useRef<FeedHandle>(null);
  const { lastSeen: _, placeOf, onSectionLayout, ...view } = useLastSeen(searchEntryData);

  const isPlusStore = useAppSelector((state) => state.global.isPlusStore);
  // A layout effect, so that the previous visit's products do not flash.
  // biome-ignore lint/correctness/useExhaustiveDependencies: reloads when the store changes
  useLayoutEffect(() => {
    requestProducts('');
    dispatch(resetTopProductsChips());
  }, [isPlusStore]);
  useEffect(() => {
    addFirebaseScreen(screenName.Search_Entry);
  }, []);

  const chooseType = (type: string) => {
    // Show the new list from its start, just below the chips.
    const { top, isPassed } = placeOf('TrendingChips');
    if (isPassed) feed.current?.scrollToOffset({ offset: Math.ceil(top), animated: false });
    requestProducts(type);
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
