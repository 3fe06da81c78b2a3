/*
 * Lists the shop's cards in growing steps, reports the ones seen or tapped, and adds placeholders
 * while loading or a retry when a failed load left no cards. One `list` ref serves both the paging
 * and the view tracking, which count in steps of `rowHeight`, so the cards must stay at the top of
 * that view and all have that height.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { useAppDispatch, useAppSelector, useAppStore, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { screenHeight } from '#/core/vocabulary';
import { logPromotionChoice, logPromotionView } from '#/features/home/promotions';
import { navigateToPLP2 } from '#/features/listing/openListing';
import { Image, SectionFailed, Shimmer, Text, Touchable } from '#/ui';
import { useInFeed } from '#/ui/hooks/useInFeed';
import { useViewedRows } from '#/ui/hooks/useViewedRows';
import { fetchShopList } from '../shopSlice';
import type { ShopCard } from '../types';
import { CardItemsStyles, pictureSize, rowHeight } from './CardItemsStyles';

const cardsPerPage = 8;
const placeholders = [1, 2, 3, 4, 5];

/**
 * `value` stands in for an empty or absent `key`. On screen Shop, the category Shoes with the key
 * product_type gives `Shop_Shoes_product_type`.
 */
const promotion = (screen: string, { category, key, value }: ShopCard) => ({
  name: `${screen}_${category}_${key || value}`,
  slot: 'Shop',
});

function Placeholders() {
  const styles = CardItemsStyles(usePalette());
  return placeholders.map((row) => (
    <View key={row} style={styles.row}>
      <Shimmer width={pictureSize} height={pictureSize} />
      <Shimmer width={vs(80)} height={vs(20)} />
    </View>
  ));
}

/** The selected chip's cards, each linking to a listing. More render as the shopper scrolls near the end. */
export function CardItems({ cards }: { cards: readonly ShopCard[] }) {
  const styles = CardItemsStyles(usePalette());
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const isLoading = useAppSelector((state) => state.shop.loading);
  const hasFailed = useAppSelector((state) => state.shop.hasFailed);

  const [pageCount, setPageCount] = useState(1);
  // An emptied list starts again at one page. Setting state during render makes React render again
  // at once with the new value, and the `pageCount > 1` test keeps that from looping.
  if (!cards.length && pageCount > 1) setPageCount(1);
  const shown = cards.slice(0, pageCount * cardsPerPage);

  const list = useRef<View>(null);
  // Adds a page once at most one screen height of rendered rows lies beyond `to`. Of 20 cards, 8
  // show first, then 16, then 20, after which the length test stops further growth.
  useInFeed(list, (_from, to) => {
    if (shown.length < cards.length && shown.length * rowHeight - to <= screenHeight) {
      setPageCount(pageCount + 1);
    }
  });
  useViewedRows(list, { count: shown.length, height: rowHeight }, (viewed) => {
    // Read from the store when rows are reported, so the name follows the store type of that
    // moment.
    const screen = getState().global.isPlusStore ? 'Plus_Shop' : 'Shop';
    for (const row of viewed) if (shown[row]) logPromotionView(promotion(screen, shown[row]));
  });

  const open = (card: ShopCard) => {
    logPromotionChoice(promotion('Shop', card));
    const { key, category: title, value, filters } = card;
    navigateToPLP2({ key, title, value, filters, dispatch });
  };
  const retry = () => dispatch(fetchShopList({ isPlusStore: getState().global.isPlusStore }));

  return (
    <View ref={list} collapsable={false}>
      {shown.map((card) => (
        <Touchable key={card.category} onPress={() => open(card)} style={styles.row}>
          <Image uri={card.image_url} width={pictureSize} height={pictureSize} resizeMode="cover" />
          <Text variant="textBold16" uppercase numberOfLines={2} style={styles.category}>
            {card.category}
          </Text>
        </Touchable>
      ))}
      {isLoading && <Placeholders />}
      {hasFailed && !cards.length && <SectionFailed onRetry={retry} />}
    </View>
  );
}
