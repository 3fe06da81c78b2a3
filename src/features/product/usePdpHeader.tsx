/*
 * Builds the product page's floating header, which changes with the scroll position. The
 * background and the fading buttons follow `scroll` in animated styles, without a React render for
 * each frame. Only `isScrolled` is React state: it flips at the end of the fade and switches the
 * icon colours and the touch handling. The wishlist logic comes from `useHeart`, and its `toggle`
 * is returned next to the render function, so that a button elsewhere on the page acts on the same
 * state.
 */
import { useState } from 'react';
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
import { goBack, navigate } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { lightHaptic } from '#/core/utils/haptics';
import { navigationRoutes, svgIconsName } from '#/core/vocabulary';
import { IconButton } from '#/ui';
import { onPressShare } from './share';
import { type HeartInputs, useHeart } from './useHeart';
import { PdpHeaderStyles } from './usePdpHeaderStyles';

type PdpHeaderInputs = HeartInputs & {
  /** How far the page is scrolled. */
  scroll: SharedValue<number>;
};

/** Scroll range over which the heart and share buttons fade out and the header's background fades in. */
const fading = [50, 150];
const black = '#000';
const white = '#FFF';

/** The floating header, and the wishlist state that it shares with the footer button. */
export function usePdpHeader({ scroll, ...product }: PdpHeaderInputs) {
  // `product` still holds the toast function too, and is passed whole to `useHeart` below.
  const { isWTWProduct, productDetails } = product;
  const palette = usePalette();
  const styles = PdpHeaderStyles(palette);
  const { top } = useSafeAreaInsets();
  const isLight = useAppSelector((state) => state.theme.mode === 'light');
  const quantity = useAppSelector((state) => state.cart.quantity);
  // Reduced to a boolean inside the selector, so the header re-renders when the wishlist becomes
  // empty or stops being so, not with each product added.
  const hasWishes = useAppSelector((state) => Object.keys(state.wishList.wishListedData).length > 0);
  const { isListed, isHighlighted, toggle } = useHeart(product);

  const [isScrolled, setScrolled] = useState(false);
  // The reaction runs on the UI thread, so the state setter has to be scheduled on the React
  // Native thread. It is called only when the 150 mark is crossed: 140 to 160 sets true, 160 to
  // 300 does nothing. On the first run `was` is null, which `!!` treats as not scrolled, matching
  // the initial state.
  useAnimatedReaction(
    () => scroll.value >= fading[1],
    (isNow, was) => {
      if (isNow !== !!was) scheduleOnRN(setScrolled, isNow);
    },
  );
  // Both ends of the background fade use this same colour, so only the opacity changes: 0 up to a
  // scroll of 50, half at 100, full from 150.
  const ground = isLight ? '255,255,255' : '0,0,0';
  const barStyle = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(scroll.value, fading, [`rgba(${ground},0)`, `rgba(${ground},1)`]),
  }));
  // Runs opposite to the background: 1 at 50, 0.5 at 100, 0 at 150. Without the clamp a scroll of
  // 200 would give -0.5.
  const fadeStyle = useAnimatedStyle(() => ({
    opacity: interpolate(scroll.value, fading, [1, 0], 'clamp'),
  }));
  /** Icons are light on a dark header, and outlined over the image. */
  const ink = isScrolled && !isLight ? white : black;
  // The reverse of `ink`, so that the two colours of an icon contrast in both cases.
  const edge = isScrolled && !isLight ? black : white;

  // Colours the accent on the bag icon, which shows while the bag or the wishlist holds something.
  // It turns grey for the moment after a product is added to the wishlist.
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
        onPress={() => navigate(navigationRoutes.CartScreen)}
      />
    </Animated.View>
  );

  // `box-none` lets touches beside the buttons reach the page under this layer. Once the heart and
  // share buttons have faded out they take no touches at all, or an invisible button could still
  // be pressed. A WTW product gets neither button here; its wishlist is reached through the
  // returned `onPressWishListIcon`.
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
              // The haptic belongs to this button alone; a caller of `onPressWishListIcon` gets
              // the toggle without it.
              lightHaptic();
              toggle();
            }}
          />
          <IconButton
            accessibilityLabel="Share"
            svgIconProps={{ name: svgIconsName.ShareSvg, strokeWidth: s(1), primaryColor: black }}
            containerStyle={styles.icon}
            onPress={() => {
              // The shared link needs the handle, which a listing's summary lacks.
              if (productDetails.handle) onPressShare(productDetails);
              else product.showToast('You can share this style once its details have loaded.');
            }}
          />
        </Animated.View>
      )}
    </View>
  );

  return { renderHeader, onPressWishListIcon: toggle };
}
