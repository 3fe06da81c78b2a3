/*
 * Lays out product cards either as a horizontal `FlatList` or as vertical rows with header, footer
 * and empty state. `useProductRows` turns the props into rows and a function that renders them,
 * and both layouts use these. Vertical rows go into the surrounding `Feed` if there is one, else
 * into a `Feed` created here. Paging goes through `onEndReached` in both layouts.
 */
import { memo, type ReactElement, type Ref, use } from 'react';
import { FlatList, type ScrollViewProps, type StyleProp, View, type ViewStyle } from 'react-native';
import { usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { Text } from '#/ui/atoms/Text/Text';
import { Feed, FeedContext, type FeedHandle } from '../Feed/Feed';
import { FeedRows } from '../Feed/FeedRows';
import type { ListedProduct } from './cardData';
import { BottomLoader, CountFooter } from './ListFooter';
import { halfTile, ProductListStyles } from './ProductListStyles';
import { type ProductRowsProps, useProductRows } from './useProductRows';
import { useViewableProducts, type ViewableProduct } from './useViewableProducts';

/** Props forwarded to the list's scroll view. Unused inside a `Feed`, which does the scrolling. */
const scrollerProps = [
  'bounces',
  'contentContainerStyle',
  'onMomentumScrollBegin',
  'onMomentumScrollEnd',
  'onScroll',
  'onScrollBeginDrag',
  'onScrollEndDrag',
  'refreshControl',
] as const;

/**
 * The scroll props are picked by the names in `scrollerProps`, so adding a name there extends both
 * the type and what is forwarded.
 */
export type ProductListProps<Item extends ListedProduct> = ProductRowsProps<Item> &
  Pick<ScrollViewProps, (typeof scrollerProps)[number]> & {
    /** Changing it remounts the list. */
    keyProp?: string;
    showHeader?: boolean;
    headerTitle?: string;
    /** Shows a footer with the number of products still to load. */
    showProductCount?: { totalCount?: number };
    showBottomLoader?: boolean;
    /**
     * In the vertical layout, undefined gives the built-in header and null gives none.
     * `ListFooterComponent` follows the same rule.
     */
    ListHeaderComponent?: ReactElement | null;
    ListFooterComponent?: ReactElement | null;
    ListEmptyComponent?: ReactElement | null;
    onEndReached?: () => void;
    /** Distance from the end, in screens, at which `onEndReached` fires. */
    onEndReachedThreshold?: number;
    /**
     * Called for the vertical layout only; the horizontal list does not report visible rows.
     */
    viewableCallback?: (changed: ViewableProduct<Item>[]) => void;
    containerStyle?: StyleProp<ViewStyle>;
    loaderStyle?: StyleProp<ViewStyle>;
    /**
     * Reaches only a `Feed` created here, so it stays unset in a horizontal list or inside another
     * `Feed`.
     */
    ref?: Ref<FeedHandle>;
  };

/** Estimated height of the title, price and colours under the image. */
const detailsHeight = vs(90);

function Header<Item extends ListedProduct>({ data, showHeader, headerTitle }: ProductListProps<Item>) {
  const styles = ProductListStyles(usePalette());
  // An empty list gets no title, so the heading never stands alone above the empty state.
  if (!showHeader || !headerTitle || !data.length) return null;
  return (
    <Text variant="h2" uppercase accessibilityRole="header" style={styles.header}>
      {headerTitle}
    </Text>
  );
}

function Footer<Item extends ListedProduct>(props: ProductListProps<Item>) {
  const { data, showProductCount, showBottomLoader, loaderStyle } = props;
  // The count footer takes precedence: even with an unknown total, when it renders nothing,
  // `showBottomLoader` is ignored.
  if (showProductCount) {
    return <CountFooter {...showProductCount} loadedCount={data.length} loaderStyle={loaderStyle} />;
  }
  return showBottomLoader ? <BottomLoader style={loaderStyle} /> : null;
}

/**
 * Generic in the item type. `memo` would lose that, which is why the export casts back to this
 * function's type.
 */
function ProductListOf<Item extends ListedProduct>(props: ProductListProps<Item>) {
  const { keyProp, horizontal, dimensions = halfTile, onEndReached, onEndReachedThreshold = 2, ref } = props;
  const { ListHeaderComponent, ListFooterComponent, ListEmptyComponent } = props;
  const styles = ProductListStyles(usePalette());
  const { rows, renderRow } = useProductRows(props);
  // Called before the horizontal branch returns, because hooks must run in the same order on each
  // render.
  const onVisibleRows = useViewableProducts(props.viewableCallback);
  const isInFeed = !!use(FeedContext);
  const scroller = Object.fromEntries(scrollerProps.map((name) => [name, props[name]]));
  const container = [styles.container, props.containerStyle];

  // Header, empty state and built-in footer are left out here; only a footer passed by the caller
  // appears.
  if (horizontal) {
    return (
      <FlatList
        key={keyProp}
        horizontal
        showsHorizontalScrollIndicator={false}
        initialNumToRender={4}
        // The default, 21 screen widths, mounts whole pages of cards that are rarely scrolled to.
        windowSize={5}
        {...scroller}
        data={rows}
        keyExtractor={(row) => row.key}
        renderItem={({ item }) => renderRow(item)}
        ListFooterComponent={ListFooterComponent}
        onEndReached={onEndReached}
        onEndReachedThreshold={onEndReachedThreshold}
        style={container}
      />
    );
  }

  // The estimated row height is the image height plus `detailsHeight`. Only an explicit
  // `showDetails` of false removes the latter; leaving the prop out counts as showing details.
  const list = (
    <>
      {ListHeaderComponent === undefined ? <Header {...props} /> : ListHeaderComponent}
      {props.data.length ? (
        <FeedRows
          key={keyProp}
          rows={rows}
          renderRow={renderRow}
          estimatedHeight={dimensions.height + (props.showDetails === false ? 0 : detailsHeight)}
          onEndReached={onEndReached}
          onEndReachedThreshold={onEndReachedThreshold}
          onVisibleRows={onVisibleRows}
        />
      ) : (
        ListEmptyComponent
      )}
      {ListFooterComponent === undefined ? <Footer {...props} /> : ListFooterComponent}
    </>
  );
  // Inside a `Feed` a plain view is enough, as a second vertical scroller would compete with the
  // outer one.
  return isInFeed ? (
    <View style={container}>{list}</View>
  ) : (
    <Feed key={keyProp} ref={ref} bounces={false} {...scroller} style={container}>
      {list}
    </Feed>
  );
}

/** Product cards as a grid, a mosaic or a horizontal row. */
export const ProductList = memo(ProductListOf) as typeof ProductListOf;
