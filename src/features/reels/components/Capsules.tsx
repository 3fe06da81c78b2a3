/*
 * Shows the capsules from the store as a vertical list, revealing two more cards each time the end
 * is reached. Scrolling sets the visible index, which decides which video plays and which cards
 * have a player at all. Taps on a card or a product first inform the host, then open the listing
 * or the product through capsuleActions. The host loads the capsules beforehand, and a new
 * capsules array in the store takes the list back to its first page.
 */
import { Image } from 'expo-image';
import { type Ref, useCallback, useState } from 'react';
import { FlatList, ScrollView, type StyleProp, View, type ViewStyle, type ViewToken } from 'react-native';
import { recordLog } from '#/core/analytics';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { logPromotionView } from '#/features/home/promotions';
import { ProductCard, Text } from '#/ui';
import {
  capsuleKey,
  logTag,
  openCapsuleListing,
  openProduct,
  productsOf,
  promotionOf,
} from '../capsuleActions';
import type { CapsuleRecord } from '../types';
import { CapsuleMedia } from './CapsuleMedia';
import { CapsulesStyles, cardLength, HEIGHT, ProductDimensions } from './CapsulesStyles';

type CapsulesProps = {
  /** Slot of the promotion events. */
  widget?: string;
  headerStyle?: StyleProp<ViewStyle>;
  /** The host screen is focused; otherwise no card has a player. */
  isInViewport?: boolean;
  /** Called before a tap on a card, or on a product, is handled. */
  onPressFromDiscover?: () => void;
  onProductPressFromDiscover?: () => void;
  /**
   * Hands the host the FlatList itself; it holds nothing while there are no capsules, since no
   * list is rendered then.
   */
  ref?: Ref<FlatList<CapsuleRecord>>;
};

type Viewability = Record<'changed' | 'viewableItems', ViewToken<CapsuleRecord>[]>;

const cardsPerPage = 2;
/**
 * Kept outside the component because FlatList does not accept a changed config after mounting.
 */
const viewabilityConfig = { itemVisiblePercentThreshold: 40 };

/** The capsules in the store as a list of cards, each above a row of its products. Fetches nothing itself. */
export function Capsules({
  widget = '',
  headerStyle,
  isInViewport = false,
  onPressFromDiscover,
  onProductPressFromDiscover,
  ref,
}: CapsulesProps) {
  const styles = CapsulesStyles(usePalette());
  const dispatch = useAppDispatch();
  const capsules = useAppSelector((state) => state.reels.queltoItCapsules);
  const [visibleIndex, setVisibleIndex] = useState(0);
  // Card offsets start below the header, whose height is known only after its layout. With a
  // header of 120, the card at index 2 starts at 120 + 2 * cardLength.
  const [headerHeight, setHeaderHeight] = useState(0);
  /** The page number resets when the list changes. */
  const [reached, setReached] = useState({ capsules, page: 1 });
  // Comparing the array itself drops an outdated page in the same render, with no effect in
  // between. If page 3 was reached and the list is replaced, two cards show at once, not six.
  const page = reached.capsules === capsules ? reached.page : 1;

  // FlatList rejects a different handler while mounted, so the callback is memoized and widget has
  // to stay the same for the life of the list.
  const onViewableItemsChanged = useCallback(
    ({ changed, viewableItems }: Viewability) => {
      // A card that has just come into view wins; if cards only left, the first one still visible
      // is taken. With neither, the index stays as it was.
      const shown = changed.find((card) => card.isViewable) ?? viewableItems[0];
      if (shown) setVisibleIndex(shown.index ?? 0);
      // Once a card scrolls away the decoded images are dropped from memory, which limits what a
      // long list of large pictures holds.
      if (changed.some((card) => !card.isViewable)) Image.clearMemoryCache();
      logPromotionView(promotionOf('Discover', widget, changed[0].item));
    },
    [widget],
  );

  function onEndReached() {
    recordLog(logTag, 'onEndReached capsules');
    // With five capsules, page 1 shows two and page 2 four; as 4 < 5, page 3 shows the last one,
    // and later calls change nothing.
    if (page * cardsPerPage < capsules.length) setReached({ capsules, page: page + 1 });
  }

  function onPressCapsule(capsule: CapsuleRecord) {
    onPressFromDiscover?.();
    openCapsuleListing(capsule, promotionOf('Discover', widget, capsule), dispatch);
  }

  // With index 3 visible, cards 2, 3 and 4 have players if the host is in view, but only card 3
  // plays, so a neighbour is ready when it is scrolled to.
  const renderCard = (capsule: CapsuleRecord, index: number) => (
    <View style={styles.card}>
      <CapsuleMedia
        capsule={capsule}
        height={HEIGHT}
        isPlaying={index === visibleIndex}
        hasPlayer={isInViewport && Math.abs(index - visibleIndex) <= 1}
        title={capsule.cta}
        buttonTitle={stringConstants.viewAllBtn}
        onPress={() => onPressCapsule(capsule)}
      />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.products}>
        {productsOf(capsule).map((product) => (
          <ProductCard
            key={product.shopify_product_id}
            productId={product.shopify_product_id}
            productPrice={product.mrp}
            discountedPrice={product.selling_price}
            bannerCardProps={{
              ...ProductDimensions,
              url: product.preview_image,
              isInViewport: true,
              accessibilityLabel: product.title,
              onPress() {
                onProductPressFromDiscover?.();
                openProduct(product);
              },
            }}
          />
        ))}
      </ScrollView>
    </View>
  );

  // An empty store hides the header too. The check has to stay below the hooks, which must run on
  // every render.
  if (!capsules.length) return null;
  return (
    <FlatList
      ref={ref}
      data={capsules.slice(0, page * cardsPerPage)}
      keyExtractor={capsuleKey}
      renderItem={({ item, index }) => renderCard(item, index)}
      getItemLayout={(_, index) => ({ index, length: cardLength, offset: headerHeight + index * cardLength })}
      ListHeaderComponent={
        <View onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}>
          <View style={[styles.header, headerStyle]}>
            <Text variant="pageTitle" uppercase accessibilityRole="header">
              {stringConstants.queltoIt}
            </Text>
            <Text variant="textLight14" style={styles.description}>
              {stringConstants.queltoItDesc}
            </Text>
          </View>
        </View>
      }
      viewabilityConfig={viewabilityConfig}
      onViewableItemsChanged={onViewableItemsChanged}
      onEndReached={onEndReached}
      onEndReachedThreshold={1}
      windowSize={5}
      showsVerticalScrollIndicator={false}
    />
  );
}
