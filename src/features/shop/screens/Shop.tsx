import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { addFirebaseScreen, screenName } from '#/core/analytics';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { NewAndPopular, NewAndPopularChips } from '#/indexes/components';
import { getRouteParams, isScreenFocused, navigationRef } from '#/indexes/utils';
import { useLastSeen } from '#/ui/hooks/useLastSeen';
import { Feed, type FeedHandle } from '#/ui/organisms/Feed/Feed';
import { CardItems } from '../components/CardItems';
import { ShopHeader } from '../components/ShopHeader';
import { fetchShopList, updateShopList } from '../shopSlice';
import { ShopStyles } from './ShopStyles';

const shopPageData = ['header', 'CardItems', 'NewAndPopularChips', 'NewAndPopular'] as const;
const allCards = 'All';

/** Keeps the cards those of this shopper; where there are none, each visit asks for them again. */
function useCards(isFocused: boolean) {
  const { dispatch, getState } = useAppStore();
  const isXUser = useAppSelector((state) => state.global.isXUser);
  useEffect(() => {
    dispatch(updateShopList(isXUser));
  }, [isXUser, dispatch]);
  useEffect(() => {
    const { shop, global } = getState();
    if (!isFocused || shop.shopList.length || shop.loading) return;
    dispatch(fetchShopList({ isXUser: global.isXUser, isPlusStore: global.isPlusStore }));
  }, [isFocused, dispatch, getState]);
}

/** The cards under the chosen chip. A chip that is gone gives way to the one of all cards, or the first. */
function useChosenCards() {
  const chips = useAppSelector((state) => state.shop.shopChips);
  const cards = useAppSelector((state) => state.shop.shopList);
  const [chosen, setChosen] = useState(allCards);
  const selectedChip = [chosen, allCards].find((name) => chips.some((chip) => chip.name === name));
  const chip = selectedChip ?? chips[0]?.name;
  const chosenCards = useMemo(
    () => (chip === undefined ? cards : cards.filter((card) => card.super_category?.includes(chip))),
    [cards, chip],
  );
  return { chip, setChosen, chosenCards };
}

/** The shop tab: everything that there is by category, and what is new and popular below. */
export function Shop() {
  const styles = ShopStyles(usePalette());
  const feed = useRef<FeedHandle>(null);
  const isFocused = isScreenFocused();
  const { params } = getRouteParams<'shop'>();
  const isPlusStore = useAppSelector((state) => state.global.isPlusStore);
  const { chip, setChosen, chosenCards } = useChosenCards();
  useCards(isFocused);
  const { lastSeen: _, placeOf, onSectionLayout, ...view } = useLastSeen(shopPageData);

  useEffect(() => {
    addFirebaseScreen(screenName.Shop);
  }, []);

  const scrollToTop = () => feed.current?.scrollToOffset({ offset: 0, animated: true });
  // biome-ignore lint/correctness/useExhaustiveDependencies: when the tab is tapped again
  useEffect(() => {
    if (!params?.scrollToTop) return;
    scrollToTop();
    navigationRef.setParams({ scrollToTop: false });
  }, [params]);

  // Another store begins at its top.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it names the store
  useEffect(() => feed.current?.scrollToOffset({ offset: 0, animated: false }), [isPlusStore]);

  /** Other products begin at their beginning, below their chips. */
  const showRailFromTop = () => {
    const { top, isPassed } = placeOf('NewAndPopularChips');
    if (isPassed) feed.current?.scrollToOffset({ offset: Math.ceil(top), animated: false });
  };

  const sections: Record<(typeof shopPageData)[number], ReactNode> = {
    header: (
      <ShopHeader
        selectedChip={chip}
        onChooseChip={(name) => {
          scrollToTop();
          setChosen(name);
        }}
      />
    ),
    CardItems: <CardItems key={chip} cards={chosenCards} />,
    NewAndPopularChips: <NewAndPopularChips onChoose={showRailFromTop} />,
    NewAndPopular: (
      <NewAndPopular
        id="shop"
        screenName={isPlusStore ? 'Plus_Shop' : 'Shop'}
        widget="NewAndPopular"
        isInViewport={isFocused}
      />
    ),
  };

  return (
    <View style={styles.container}>
      <Feed ref={feed} bounces={false} stickyHeaderIndices={[0, 2]} {...view}>
        {shopPageData.map((section) => (
          <View key={section} onLayout={onSectionLayout(section)}>
            {sections[section]}
          </View>
        ))}
      </Feed>
    </View>
  );
}
