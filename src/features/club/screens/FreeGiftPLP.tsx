/*
 * Shows the streak gifts as a product list under a banner, and lets the shopper add one to the bag
 * when they are unlocked. The gifts are fetched on opening if the store holds none. A pick travels
 * through the store: `openSizeSheet` copies `cart.selectedProduct` into local state, which goes to
 * the size sheet. The chosen size then goes to `addGift`, and a gift that reached the bag leads on
 * to the cart screen.
 */
import { useNavigation } from '@react-navigation/native';
import { useMemo, useRef, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useLoadOnOpen } from '#/core/hooks/useLoadOnOpen';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { getRouteParams, navigate } from '#/core/navigation';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { navigationRoutes } from '#/core/vocabulary';
import { asListedProduct } from '#/features/cart/asListedProduct';
import { setSelectedProduct } from '#/features/cart/cartSlice';
import { BagSizeSheet } from '#/features/cart/components/BagSizeSheet';
import type { SelectedProduct } from '#/features/cart/types';
import { PLPBanner } from '#/features/listing/components/PLPBanner/PLPBanner';
import { PLPItem22Shimmers } from '#/features/listing/components/PLPShimmers/PLPShimmers';
import type { SizeVariant } from '#/features/product/types';
import { Feed, type FeedHandle, LoadFailed, ProductList } from '#/ui';
import { FadingTopBar, useScrollOffset } from '../components/FadingTopBar';
import { fetchGifts, giftBanner, moveToBag } from '../freeGift';
import { FreeGiftPLPStyles } from './FreeGiftPLPStyles';

/** The streak gifts: locked to look at, or unlocked to pick one for the bag. */
export function FreeGiftPLP() {
  const palette = usePalette();
  const styles = FreeGiftPLPStyles(palette);
  const store = useAppStore();
  const navigation = useNavigation();
  // Locked unless the route passes false, so opening the screen without params offers no add
  // button. False alone does not unlock it: with `gift_eligibility` false, `isLocked` is still
  // true.
  const { useLock = true } = getRouteParams<'FreeGiftPLP'>().params ?? {};
  // Without a streak gift on offer the bag would charge for the pick.
  const isLocked = useAppSelector(
    ({ cart: { xEligibility: club } }) => useLock || !club.gift_eligibility || club.welcome_gift_flag,
  );
  const records = useAppSelector((state) => state.cart.freeGiftProductList);
  // `map` returns a new array each time, so without the memo every scroll or sheet update that
  // renders this screen would hand the list new data.
  const gifts = useMemo(() => records.map(asListedProduct), [records]);
  // Building the banner parses a remote config text, so it is kept until the lock changes.
  const banner = useMemo(() => giftBanner(isLocked), [isLocked]);
  const { isLoading, hasFailed, retry } = useLoadOnOpen(!gifts.length, () => fetchGifts(store));
  const [askedProduct, setAskedProduct] = useState<SelectedProduct | null>(null);
  // Lets a press on the top bar's title scroll the list back to its start.
  const feed = useRef<FeedHandle>(null);
  const { offset, onScroll } = useScrollOffset();

  const [addGift, isAdding] = useSingleFlight(async (product: SelectedProduct, variant: SizeVariant) => {
    const isAdded = await moveToBag(store, product, variant);
    // Adding takes several requests, and the shopper may have left by the time they end. The focus
    // check then keeps them on the screen they went to.
    if (isAdded && navigation.isFocused()) navigate(navigationRoutes.CartScreen);
  });

  function openSizeSheet() {
    // Read at the moment of the press, so the list must have stored the product before it calls
    // `onPressAddToCart`.
    setAskedProduct(store.getState().cart.selectedProduct);
    addFirebaseEvent(eventName.streaks_collection_add_to_bag);
  }

  // Clears both copies of the product: the local one given to the sheet, and the one in the store,
  // which would otherwise outlast the sheet.
  function closeSizeSheet() {
    setAskedProduct(null);
    store.dispatch(setSelectedProduct(null));
  }

  return (
    <View style={styles.container}>
      <Feed ref={feed} bounces={false} onScroll={onScroll}>
        <PLPBanner banner={banner} prioritizeBannerHeader centerAlignTitle />
        {isLoading && <PLPItem22Shimmers />}
        {hasFailed && <LoadFailed message="We could not load the gifts." onRetry={retry} />}
        <ProductList
          data={gifts}
          showProductCount={{ totalCount: gifts.length }}
          showWishlistIcon={false}
          showAddToCartIcon={!isLocked}
          showCarousel={!isLocked}
          showLock={isLocked}
          onPressAddToCart={openSizeSheet}
        />
      </Feed>
      {isAdding && (
        <View style={styles.busy}>
          <ActivityIndicator size="large" color={palette.white} accessibilityLabel="Adding your gift" />
        </View>
      )}
      <FadingTopBar
        offset={offset}
        from={30}
        headerTitle={banner.title}
        onPressTitle={() => feed.current?.scrollToOffset({ offset: 0 })}
      />
      <BagSizeSheet product={askedProduct} close={closeSizeSheet} onPick={addGift} />
    </View>
  );
}
