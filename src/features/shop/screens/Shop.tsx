/*
 * Renders the shop tab as one scrolling feed whose sections follow the order of shopPageData.
 * Focusing the screen requests the cards if the store has none, and the chosen chip then filters
 * them before they reach CardItems. The feed's ref is shared by the effects and the chip handlers,
 * which scroll it to the top or to the product list.
 */
import { type ReactNode, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { addFirebaseScreen, screenName } from '#/core/analytics';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { NewAndPopular, NewAndPopularChips } from '#/indexes/browsingComponents';
import { getRouteParams, navigationRef, onScreenFocus } from '#/indexes/utils';
import { useLastSeen } from '#/ui/hooks/useLastSeen';
import { Feed, type FeedHandle } from '#/ui/organisms/Feed/Feed';
import { CardItems } from '../components/CardItems';
import { ShopHeader } from '../components/ShopHeader';
import { fetchShopList, selectShopCards, selectShopChips } from '../shopSlice';
import { ShopStyles } from './ShopStyles';

/**
 * The order matters: the feed's sticky indices 0 and 2 point at the header and the product chips,
 * so moving or inserting a section means changing them too.
 */
const shopPageData = ['header', 'CardItems', 'NewAndPopularChips', 'NewAndPopular'] as const;
const allCards = 'All';

/** Requests the cards on each visit while there are none. */
function useCards() {
  const { dispatch, getState } = useAppStore();
  onScreenFocus(() => {
    const state = getState();
    // A failed request also leaves selectShopCards empty, so the next visit tries again. The cards
    // are empty during a request as well, and the loading check prevents a duplicate one.
    if (selectShopCards(state).length || state.shop.loading) return;
    dispatch(fetchShopList({ isPlusStore: state.global.isPlusStore }));
  });
}

/** The selected chip's cards. If that chip is gone, falls back to the all-cards chip or the first one. */
function useChosenCards() {
  const chips = useAppSelector(selectShopChips);
  const cards = useAppSelector(selectShopCards);
  const [chosen, setChosen] = useState(allCards);
  // Tries the chosen name first and then 'All'. With the chips Topwear and Drops and a chosen name
  // of Footwear, neither is found, so the next line takes Topwear.
  const selectedChip = [chosen, allCards].find((name) => chips.some((chip) => chip.name === name));
  const chip = selectedChip ?? chips[0]?.name;
  // Without a chip the cards are shown unfiltered. With one, a card that has no super_category is
  // left out.
  const chosenCards = useMemo(
    () => (chip === undefined ? cards : cards.filter((card) => card.super_category?.includes(chip))),
    [cards, chip],
  );
  return { chip, setChosen, chosenCards };
}

/** The shop tab: category cards, followed by new and popular products. */
export function Shop() {
  const styles = ShopStyles(usePalette());
  const feed = useRef<FeedHandle>(null);
  const { params } = getRouteParams<'shop'>();
  const isPlusStore = useAppSelector((state) => state.global.isPlusStore);
  const { chip, setChosen, chosenCards } = useChosenCards();
  useCards();
  // lastSeen is taken out here so that it does not reach Feed with the other view props.
  const { lastSeen: _, placeOf, onSectionLayout, ...view } = useLastSeen(shopPageData);

  useEffect(() => {
    addFirebaseScreen(screenName.Shop);
  }, []);

  const scrollToTop = useCallback(() => feed.current?.scrollToOffset({ offset: 0, animated: true }), []);
  // The tab bar sets this parameter when the open tab is tapped again.
  useEffect(() => {
    // Resetting the parameter below runs this effect again, which then stops here. It also lets
    // the next tap count as a change.
    if (!params?.scrollToTop) return;
    scrollToTop();
    navigationRef.setParams({ scrollToTop: false });
  }, [params, scrollToTop]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the store changes
  useEffect(() => feed.current?.scrollToOffset({ offset: 0, animated: false }), [isPlusStore]);

  /** Scrolls to the start of the product list, just below its chips. */
  const showRailFromTop = () => {
    const { top, isPassed } = placeOf('NewAndPopularChips');
    if (isPassed) feed.current?.scrollToOffset({ offset: Math.ceil(top), animated: false });
  };

  // The type asks for an entry for each name in shopPageData, so a section without a node fails
  // type checking. CardItems is keyed by the chip, so another chip mounts it afresh.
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
        isInViewport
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
