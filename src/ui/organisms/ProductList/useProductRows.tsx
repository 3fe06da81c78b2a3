/*
 * Turns list props into rows of products and a callback that renders one row. `rowsOf` groups the
 * data and drops hidden products, and `renderRow` draws a `ProductTile` for each card left. Much
 * of the code keeps references stable: the look, the press handlers and the rows change only when
 * their inputs do, which lets the memoised tiles skip rendering.
 */
import { useCallback, useMemo, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { shallowEqual } from 'react-redux';
import { usePalette } from '#/core/store';
import { getProductCardData, type ListedProduct } from './cardData';
import { halfTile, ProductListStyles } from './ProductListStyles';
import { type CardLook, ProductTile } from './ProductTile';
import { type ProductRow, rowsOf } from './rows';
import { type ProductActions, useProductActions } from './useProductActions';

export type ProductRowsProps<Item extends ListedProduct> = CardLook &
  ProductActions<Item> & {
    /**
     * Replace the array to show changes; the rows are memoised on its reference, so a mutation in
     * place goes unnoticed.
     */
    data: readonly Item[];
    /** Above 3: the mosaic of full and half tiles. */
    numOfColumns?: number;
    /** Renders one horizontal row instead of a grid. */
    horizontal?: boolean | null;
    /** Size of an ordinary tile. */
    dimensions?: { height: number; width: number };
    selectedProducts?: readonly (number | string)[];
    badgeLabel?: string;
    /**
     * Takes precedence over `badgeLabel`, even when it returns undefined. The index is the
     * position in `data`, hidden products included.
     */
    getBadgeLabel?: (product: Item, index: number) => string | undefined;
    /** Hides the products in `hiddenProducts`. */
    hideProducts?: boolean;
    /**
     * Has no effect unless `hideProducts` is set.
     */
    hiddenProducts?: readonly (number | string)[];
    keyExtractor?: (product: Item, index: number) => string;
    itemContainerStyle?: StyleProp<ViewStyle>;
  };

const idOf = (product: ListedProduct) => getProductCardData(product).id;

/** Returns the previous object while its values are shallowly equal. */
function useStable<Value extends object>(value: Value): Value {
  const last = useRef(value);
  // The comparison goes one level deep, so a nested object rebuilt by the caller still produces a
  // new value.
  if (!shallowEqual(last.current, value)) last.current = value;
  return last.current;
}

/** Rows of a product list and their render callback. */
export function useProductRows<Item extends ListedProduct>(props: ProductRowsProps<Item>) {
  const { data, numOfColumns = 2, keyExtractor = idOf, hideProducts = false, hiddenProducts } = props;
  const { badgeLabel, getBadgeLabel, selectedProducts, itemContainerStyle } = props;
  // Taking the two numbers out lets callers pass a new but equal `dimensions` object without
  // changing `renderRow`.
  const { height, width } = props.dimensions ?? halfTile;
  const styles = ProductListStyles(usePalette());
  // The handlers read the latest props when pressed, so inline callbacks from the caller do not
  // change them.
  const actions = useProductActions(props);
  const isRow = !!props.horizontal;
  // This literal is new on every render; without `useStable` it would defeat the memoisation of
  // every tile.
  const look = useStable<CardLook>({
    showDetails: props.showDetails ?? true,
    showPrice: props.showPrice,
    showWishlistIcon: props.showWishlistIcon ?? true,
    showAddToCartIcon: props.showAddToCartIcon,
    showColors: props.showColors ?? true,
    showCheckbox: props.showCheckbox,
    showLock: props.showLock,
    ignoreOffers: props.ignoreOffers,
    showCarousel: props.showCarousel,
    displayTimer: props.displayTimer,
    showDropsIn: props.showDropsIn,
    wtwEvents: props.wtwEvents,
  });

  const rows = useMemo(() => {
    // Ids are compared as strings, so a hidden "12" also matches a product whose id is the number
    // 12.
    const hidden = new Set(hideProducts ? hiddenProducts?.map(String) : []);
    // A horizontal list has one card per row, and a lone card gets no gap of its own, so
    // `renderRow` puts the gap on the row instead.
    return rowsOf(data, {
      numOfColumns: isRow ? 1 : numOfColumns,
      keyOf: (product, index) => String(keyExtractor(product, index)),
      isHidden: (product) => hidden.has(String(idOf(product))),
    });
  }, [data, numOfColumns, isRow, keyExtractor, hideProducts, hiddenProducts]);

  // A new `selectedProducts` array changes this callback, yet only tiles whose `isSelected` flips
  // have a changed prop because of it.
  const renderRow = useCallback(
    (row: ProductRow<Item>) => (
      <View style={[styles.row, isRow && styles.gap]}>
        {row.cards.map(({ item, index, isFullWidth, hasGap }) => (
          <ProductTile
            key={index}
            record={item}
            look={look}
            height={height}
            width={width}
            isFullWidth={isFullWidth}
            hasGap={hasGap}
            badgeLabel={getBadgeLabel ? getBadgeLabel(item, index) : badgeLabel}
            isSelected={!!look.showCheckbox && !!selectedProducts?.includes(idOf(item))}
            containerStyle={itemContainerStyle}
            {...actions}
          />
        ))}
      </View>
    ),
    [
      styles,
      isRow,
      look,
      height,
      width,
      getBadgeLabel,
      badgeLabel,
      selectedProducts,
      itemContainerStyle,
      actions,
    ],
  );

  return { rows, renderRow };
}
