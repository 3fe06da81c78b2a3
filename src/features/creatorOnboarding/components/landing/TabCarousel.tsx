/*
 * Couples a row of tabs to a horizontal row of cards in both directions. Pressing a tab scrolls to
 * the first card of its section, and scrolling marks the tab of the card nearest the left edge.
 * Both conversions multiply or divide by cardStride, so they hold only for cards of exactly that
 * width, grouped in tab order.
 */
import { type ReactNode, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View } from 'react-native';
import { usePalette } from '#/core/store';
import { Touchable } from '#/ui';
import { cardStride, creatorLandingPageStyles } from './CreatorLandingPageStyles';
import { TextBackground } from './TextBackground';

/** `onFill` is a text colour that can be read on `fill`. */
export type TabColor = { fill: string; onFill: string };

type Props<Item> = {
  tabs: readonly string[];
  tabColors: readonly TabColor[];
  /** In the order of the tabs. */
  data: readonly Item[];
  /** Each item must be `cardStride` wide, margins included. */
  renderItem: (item: Item, color: TabColor) => ReactNode;
};

/** One row of cards under tabs that follow its scroll position. */
export function TabCarousel<Item extends { section: string }>({
  tabs,
  tabColors,
  data,
  renderItem,
}: Props<Item>) {
  const styles = creatorLandingPageStyles(usePalette());
  const list = useRef<ScrollView>(null);
  // The first tab matches the unscrolled row, whose first card belongs to it.
  const [activeTab, setActiveTab] = useState(tabs[0]);

  // If the first "create" card has index 3 and the stride is 210, x becomes 630. Each tab needs at
  // least one card, because findIndex gives -1 when there is none.
  function handleTabPress(tab: string) {
    setActiveTab(tab);
    list.current?.scrollTo({ x: data.findIndex(({ section }) => section === tab) * cardStride });
  }

  function followScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    // Rounding changes the card halfway through a stride: at 210, an offset of 310 gives index 1
    // and 320 gives index 2.
    const item = data[Math.round(nativeEvent.contentOffset.x / cardStride)];
    // Overscroll at either end can give an index outside the data; the last tab then stays active.
    if (item) setActiveTab(item.section);
  }

  return (
    <>
      <View role="tablist" style={styles.tabs}>
        {tabs.map((tab, index) => {
          // Looked up by position, so tabColors needs one entry per tab. The cards below use the
          // same index, found through their section.
          const { fill, onFill } = tabColors[index];
          const isActive = tab === activeTab;
          return (
            <Touchable
              key={tab}
              role="tab"
              aria-selected={isActive}
              onPress={() => handleTabPress(tab)}
              style={styles.tab}
            >
              <TextBackground
                text={`${index + 1}. ${tab.toUpperCase()}`}
                variant="textBold12"
                borderColor={fill}
                backgroundColor={isActive ? fill : undefined}
                color={isActive ? onFill : fill}
                containerStyle={styles.tabBox}
              />
            </Touchable>
          );
        })}
      </View>
      <ScrollView
        ref={list}
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={followScroll}
        contentContainerStyle={styles.cards}
      >
        {data.map((item) => renderItem(item, tabColors[tabs.indexOf(item.section)]))}
      </ScrollView>
    </>
  );
}
