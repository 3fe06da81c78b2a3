/*
 * Shows the shopper's wishlist and moves entries from it to the bag. `useWishList` supplies the
 * ids page by page, and each entry reads its own record from the store. Pressing an entry's move
 * button opens the size sheet; the size picked there starts the move, during which the entry is
 * marked as busy. The bag icon in the header shows the bag's quantity, not the number of wishes.
 */
import { useCallback, useEffect, useState } from 'react';
import { FlatList, View } from 'react-native';
import { addFirebaseEvent, addFirebaseScreen, eventName, screenName } from '#/core/analytics';
import { navigate } from '#/core/navigation';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { navigationRoutes, stringConstants } from '#/core/vocabulary';
import { BagSizeSheet } from '#/features/cart/components/BagSizeSheet';
import { CartItemShimmers } from '#/features/cart/components/CartShimmers';
import type { SelectedProduct } from '#/features/cart/types';
import { fetchSizeInfo } from '#/features/product/pdpSlice';
import type { SizeVariant } from '#/features/product/types';
import { ErrorScreen, errorScreenTypes, NavHeader } from '#/ui';
import { WishListEntry } from '../components/WishListEntry';
import { wishListStyles } from '../components/wishListStyles';
import { useWishList } from '../useWishList';
import { moveToBag } from '../wishListChanges';

function WishListHeader() {
  const palette = usePalette();
  const count = useAppSelector((state) => state.cart.quantity);
  return (
    <NavHeader
      headerTitle={stringConstants.wishlist}
      rightIconProps={{
        accessibilityLabel: count ? `Open the bag, ${count} in it` : 'Open the bag',
        svgIconProps: { name: count ? 'CartCountSvg' : 'BagSvg', primaryColor: palette.primaryText },
        count,
        counterStyle: wishListStyles(palette).count,
        showCount: count > 0,
        onPress: () => navigate(navigationRoutes.CartScreen),
      }}
    />
  );
}

const WishlistShimmers = () => (
  <View accessible role="progressbar" accessibilityLabel="Loading your wishlist">
    {[0, 1, 2, 3, 4].map((row) => (
      <CartItemShimmers key={row} />
    ))}
  </View>
);

export function WishList() {
  const styles = wishListStyles(usePalette());
  const store = useAppStore();
  const { productIds, isLoading, hasFailed, retry, showMore } = useWishList();
  const [askedProduct, setAskedProduct] = useState<SelectedProduct | null>(null);
  // A list and not a single id, because a second move can start while the first is still under
  // way.
  const [movingIds, setMovingIds] = useState<number[]>([]);

  // Reports the view once per mount, so coming back from a covering screen is not counted again.
  useEffect(() => {
    addFirebaseEvent(eventName.View_Wishlist);
    addFirebaseScreen(screenName.Wishlist);
  }, []);

  // Must stay the same function between renders for the memoized entries.
  const askForSize = useCallback(
    (productId: number) => {
      store.dispatch(fetchSizeInfo(productId));
      // Reads the store directly at the moment of the press, so the sheet keeps this product and
      // the screen needs no subscription to the selection.
      setAskedProduct(store.getState().cart.selectedProduct);
    },
    [store],
  );
  async function move(product: SelectedProduct, variant: SizeVariant) {
    // The selected product's id may be a string, while `movingIds.includes(item)` compares
    // strictly with the numeric ids of the list.
    const productId = Number(product.productId);
    // Updater functions keep overlapping moves from overwriting each other's ids.
    setMovingIds((ids) => [...ids, productId]);
    // Covers the removal from the wishlist as well as the bag request, so the entry stays busy
    // through both. After a refusal it returns early and the entry becomes usable again.
    await moveToBag(store, product, variant);
    setMovingIds((ids) => ids.filter((id) => id !== productId));
  }

  // The order matters: the ids are also empty while the first fetch runs or after it fails, so the
  // empty message may only come last.
  function body() {
    if (isLoading) return <WishlistShimmers />;
    if (hasFailed) return <ErrorScreen type={errorScreenTypes.notLoaded} onRetry={retry} />;
    if (!productIds.length) return <ErrorScreen type="EMPTY_WISHLIST" />;
    // `extraData` is needed because the rows also depend on `movingIds`, a change that the list
    // would not notice from `data` alone.
    return (
      <FlatList
        data={productIds}
        extraData={movingIds}
        keyExtractor={String}
        initialNumToRender={6}
        renderItem={({ item }) => (
          <WishListEntry productId={item} isMoving={movingIds.includes(item)} onPressMove={askForSize} />
        )}
        onEndReached={showMore}
        onEndReachedThreshold={0.5}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
      />
    );
  }

  // The size sheet sits outside `body`, so it stays mounted whichever state the body shows.
  return (
    <View style={styles.screen}>
      <WishListHeader />
      {body()}
      <BagSizeSheet product={askedProduct} close={() => setAskedProduct(null)} onPick={move} />
    </View>
  );
}
