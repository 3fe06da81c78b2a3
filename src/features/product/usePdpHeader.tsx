import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import Animated, {
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { useStore } from 'react-redux';
import {
  addClevertapEvent,
  addFirebaseEvent,
  eventName,
  facebookEventName,
  logFacebookEvent,
  recordLog,
} from '#/core/analytics';
import { setShowLoginModal } from '#/core/globalSlice';
import { useLatest } from '#/core/hooks/useLatest';
import { goBack, navigate } from '#/core/navigation';
import { type RootState, useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { lightHaptic } from '#/core/utils/haptics';
import { navigationRoutes, stringConstants, svgIconsName } from '#/core/vocabulary';
import { shopperContact } from '#/features/account/contact';
import { setSelectedProduct } from '#/features/cart/cartSlice';
import { addWishlistItem, deleteWishListItem } from '#/features/wishlist/wishListSlice';
import { IconButton } from '#/ui';
import { addWishlistToClevertap } from './events';
import { postProductRequest, resetSizeInfo } from './pdpSlice';
import { onPressShare } from './share';
import { type ProductDetailRecord, type ProductId } from './types';
import { PdpHeaderStyles } from './usePdpHeaderStyles';

type PdpHeaderInputs = {
  /** How far the page is scrolled. */
  scroll: SharedValue<number>;
  isWTWProduct: boolean;
  currProductId: ProductId;
  /** Nothing while the page knows no more than a listing does. */
  productDetails?: ProductDetailRecord;
  /** Shows a note at the foot of the page. */
  showToast: (message: string) => void;
};

/** Heart and share button leave, and the bar gets its ground, on this stretch of the way down. */
const fading = [50, 150];
const highlightTime = 500;
const black = '#000';
const white = '#FFF';

/** The bar that floats over the page, and the heart that it shares with the button at the foot. */
export function usePdpHeader({
  scroll,
  isWTWProduct,
  currProductId,
  productDetails,
  showToast,
}: PdpHeaderInputs) {
  const palette = usePalette();
  const styles = PdpHeaderStyles(palette);
  const { top } = useSafeAreaInsets();
  const isLight = useAppSelector((state) => state.theme.mode === 'light');
  const quantity = useAppSelector((state) => state.cart.quantity);
  const hasWishes = useAppSelector((state) => Object.keys(state.wishList.wishListedData).length > 0);
  const { isListed, isHighlighted, toggle } = useHeart({
    currProductId,
    productDetails,
    isWTWProduct,
    showToast,
  });

  const [isScrolled, setScrolled] = useState(false);
  useAnimatedReaction(
    () => scroll.value >= fading[1],
    (isNow, was) => {
      if (isNow !== !!was) scheduleOnRN(setScrolled, isNow);
    },
  );
  const ground = isLight ? '255,255,255' : '0,0,0';
  const barStyle = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(scroll.value, fading, [`rgba(${ground},0)`, `rgba(${ground},1)`]),
  }));
  const fadeStyle = useAnimatedStyle(() => ({
    opacity: interpolate(scroll.value, fading, [1, 0], 'clamp'),
  }));
  /** On a dark bar the icons turn light; on the picture they have an edge of their own. */
  const ink = isScrolled && !isLight ? white : black;
  const edge = isScrolled && !isLight ? black : white;

  const accent = isHighlighted ? palette.grey : palette.tertiaryColor;
  const renderTopHeader = () => (
    <Animated.View style={[styles.bar, { paddingTop: top }, barStyle]}>
      <IconButton
        accessibilityLabel="Go back"
        svgIconProps={{
          name: svgIconsName.BorderChevronLeftSvg,
          height: vs(24),
          width: s(24),
          strokeWidth: s(1.5),
          primaryColor: ink,
          secondaryColor: edge,
        }}
        containerStyle={styles.icon}
        onPress={goBack}
      />
      <IconButton
        accessibilityLabel={quantity > 0 ? `Open the bag, ${quantity} in it` : 'Open the bag'}
        svgIconProps={{
          name: quantity > 0 ? svgIconsName.CartCountSvg : svgIconsName.BagSvg,
          primaryColor: ink,
          secondaryColor: edge,
          tertiaryColor: quantity > 0 || hasWishes ? accent : undefined,
        }}
        showCount={quantity > 0}
        count={quantity}
        counterStyle={[styles.count, { color: ink }]}
        containerStyle={styles.icon}
        onPress={() => {
          navigate(navigationRoutes.CartScreen);
          store.dispatch(resetSizeInfo());
        }}
      />
    </Animated.View>
  );

  const renderHeader = () => (
    <View style={styles.layer} pointerEvents="box-none">
      {renderTopHeader()}
      {!isWTWProduct && (
        <Animated.View style={[styles.actions, fadeStyle]} pointerEvents={isScrolled ? 'none' : 'box-none'}>
          <IconButton
            accessibilityLabel={isListed ? 'Remove from wishlist' : 'Add to wishlist'}
            svgIconProps={{
              name: isListed ? svgIconsName.WishListActiveSvg : svgIconsName.WishListSvg,
              strokeWidth: s(1),
            }}
            containerStyle={styles.icon}
            onPress={() => {
              lightHaptic();
              toggle();
            }}
          />
          <IconButton
            accessibilityLabel="Share"
            svgIconProps={{ name: svgIconsName.ShareSvg, strokeWidth: s(1), primaryColor: black }}
            containerStyle={styles.icon}
            onPress={() => {
              if (productDetails) onPressShare(productDetails);
            }}
          />
        </Animated.View>
      )}
    </View>
  );

  const store = useStore<RootState>();
  return { renderTopHeader, renderHeader, onPressWishListIcon: toggle };
}

/** A product's heart. It changes at the press, and changes back when the services refuse. */
function useHeart({
  currProductId,
  productDetails,
  isWTWProduct,
  showToast,
}: Omit<PdpHeaderInputs, 'scroll'>) {
  const store = useStore<RootState>();
  const isKept = useAppSelector((state) => !!state.wishList.wishListedData[currProductId]);
  const isAdding = useAppSelector((state) => !!state.wishList.isAddLoading[currProductId]);
  const isRemoving = useAppSelector((state) => !!state.wishList.isDeleteLoading[currProductId]);
  const isListed = isAdding || (isKept && !isRemoving);

  const before = useRef({ currProductId, isAdding, isRemoving });
  const note = useLatest(showToast);
  useEffect(() => {
    const was = before.current;
    before.current = { currProductId, isAdding, isRemoving };
    if (was.currProductId !== currProductId) return;
    const isRefused = (was.isAdding && !isAdding && !isKept) || (was.isRemoving && !isRemoving && isKept);
    if (isRefused) note.current('Your wishlist did not change. Please try again');
  }, [currProductId, isAdding, isRemoving, isKept, note]);

  const [isHighlighted, setHighlighted] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const add = (product: ProductDetailRecord) => {
    const state = store.getState();
    if (isWTWProduct) {
      const contact = shopperContact(state);
      showToast(stringConstants.toastWishlist);
      store.dispatch(
        postProductRequest({
          product_name: product.title,
          shopify_product_id: currProductId,
          variant_id: currProductId,
          size: 'M',
          ...contact,
          request_type: 'launching_soon',
        }),
      );
      addClevertapEvent(eventName.wtw_wishlist, {
        product_id: product.shopify_product_id,
        mrp: product.mrp,
        selling_price: product.selling_price,
        product_name: product.title,
      });
      addFirebaseEvent(eventName.wtw_wishlist, { item_id: currProductId, ...contact });
    } else {
      addWishlistToClevertap(product);
      addFirebaseEvent(eventName.Add_To_Wishlist);
    }
    store.dispatch(
      addWishlistItem({ params: { product_id: currProductId }, jwtToken: state.login.loginAccessToken }),
    );
    logFacebookEvent(facebookEventName.Add_To_WishList);
    setHighlighted(true);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setHighlighted(false), highlightTime);
  };

  const toggle = () => {
    const { global, login } = store.getState();
    recordLog('PDP', 'added to wishlist');
    if (!global.userId) {
      store.dispatch(setSelectedProduct({ id: String(currProductId), productId: currProductId }));
      store.dispatch(setShowLoginModal({ open: true, type: 'WISHLIST' }));
    } else if (isAdding || isRemoving) {
      // The services have not answered the last press.
    } else if (isKept) {
      store.dispatch(
        deleteWishListItem({
          params: [{ type: 'wishlist', product_id: currProductId }],
          jwtToken: login.loginAccessToken,
        }),
      );
    } else if (productDetails) add(productDetails);
  };

  return { isListed, isHighlighted, toggle };
}
