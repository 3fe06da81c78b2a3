import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { navigate } from '#/core/navigation';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { ms, s, vs } from '#/core/theme';
import { lightHaptic } from '#/core/utils/haptics';
import { imgUrls, navigationRoutes, screenWidth } from '#/core/vocabulary';
import { fetchSizeInfo } from '#/features/product/pdpSlice';
import { Image, SvgIcon, Text, TextButton, Touchable } from '#/ui';
import { fetchCartProducts, setSelectedProduct } from '../cartSlice';
import { selectCartTotals } from '../prices';
import { CartProgressBar } from './CartProgressBar';
import { cartStyles } from './cartStyles';

/** The gift on offer and the way to it. While its unlocked line is in the bag, only the last day on which it is free. */
export function FreeGift({ openSizeSheet }: { openSizeSheet: () => void }) {
  const palette = usePalette();
  const styles = cartStyles(palette);
  const dispatch = useAppDispatch();
  const club = useAppSelector((state) => state.cart.xEligibility);
  const shortfall = useAppSelector((state) => selectCartTotals(state).giftShortfall);
  const isTaken = useAppSelector((state) => selectCartTotals(state).pricedLines.some((each) => each.isFree));
  const isWelcome = club.welcome_gift_flag;
  const welcomeId = club.gift_eligibility && isWelcome ? club.gift_ids[0] : undefined;
  const welcomeGift = useAppSelector((state) => state.cart.cartProductDetails[welcomeId ?? '']);
  const shake = useSharedValue(0);
  const shaken = useAnimatedStyle(() => ({ transform: [{ translateX: shake.value }] }));

  // Depends on the whole club record, so that a failed request is repeated after the next wallet response.
  useEffect(() => {
    if (welcomeId && club.gift_eligibility) dispatch(fetchCartProducts({ productIds: [welcomeId] }));
  }, [dispatch, welcomeId, club]);

  const hasGift = isWelcome ? !!welcomeGift : club.streak_gift_ids.length > 0;
  if (!club.gift_eligibility || !hasGift) return null;
  if (isTaken) {
    return (
      !!club.gift_expiry_date && (
        <Text variant="textLight12" style={styles.giftLimit}>
          {`Your gift is free if you order by ${club.gift_expiry_date}.`}
        </Text>
      )
    );
  }
  const isLocked = shortfall > 0;

  function claim() {
    if (isLocked) {
      lightHaptic();
      shake.value = withSequence(...[10, -10, 10, -10, 0].map((to) => withTiming(to, { duration: 50 })));
    } else if (welcomeGift) {
      const productId = welcomeGift.shopify_product_id;
      const {
        title: productTitle,
        shopify_product_type: productType,
        selling_price: sellingPrice,
      } = welcomeGift;
      dispatch(
        setSelectedProduct({
          id: welcomeGift.id ?? productId,
          productId,
          productTitle,
          productType,
          sellingPrice,
        }),
      );
      dispatch(fetchSizeInfo(productId));
      openSizeSheet();
      addFirebaseEvent(eventName.cart_redeem_freegift);
    } else {
      navigate(navigationRoutes.FreeGiftPLP, { useLock: false });
      addFirebaseEvent(eventName.cart_select_freegift_streaks);
    }
  }

  const threshold = club.min_mov_for_free_gift;
  return (
    <Touchable
      accessible={false}
      accessibilityRole="none"
      tabIndex={-1}
      activeOpacity={1}
      onPress={isWelcome ? undefined : claim}
      style={styles.gift}
    >
      <View style={styles.giftBanner}>
        <Image
          uri={imgUrls.cartPageGiftBannerUrl}
          width={screenWidth - s(32)}
          height={vs(170)}
          resizeMode="cover"
        />
      </View>
      <View style={styles.giftRow}>
        <SvgIcon name="QueltoXCartGiftBox" width={ms(45)} height={ms(45)} />
        <View style={styles.rowTexts}>
          <View style={styles.priceRow}>
            <Text variant="textBold12" uppercase style={styles.white}>
              Free Gift For Streak
            </Text>
            <TextButton
              variant="contained"
              uppercase
              title={isWelcome ? 'Add' : 'Select'}
              accessibilityLabel={`${isWelcome ? 'Add' : 'Select'} the free gift${isLocked ? ', locked' : ''}`}
              titleVariant="textBold12"
              textColor={isLocked ? palette.grey : palette.black}
              leftIconProps={
                isLocked
                  ? { svgIconProps: { name: 'LockSvg', primaryColor: palette.black, width: 12, height: 12 } }
                  : undefined
              }
              hitSlop={8}
              onPress={claim}
              style={styles.giftButton}
            />
          </View>
          {!(isWelcome && isLocked) && (
            <Text variant="textRegular12" style={styles.white}>
              {isWelcome
                ? 'Congrats! Free Gift unlocked'
                : `Congrats. You are on order streak #${club.streak_count}`}
            </Text>
          )}
          {isLocked && (
            <Animated.View style={shaken}>
              <Text variant="textRegular10" style={styles.accent}>
                Add items worth <Text variant="textBold10" style={styles.accent}>{`₹${shortfall}`}</Text> more
                to unlock
              </Text>
            </Animated.View>
          )}
        </View>
      </View>
      <CartProgressBar
        progressValue={threshold - shortfall}
        maxValue={threshold}
        displayValue={`₹${threshold}`}
        carouselTime={1500}
      />
      {!!club.gift_expiry_date && (
        <View style={styles.priceRow}>
          {/* This icon swaps its sides. */}
          <SvgIcon name="QueltoXTitle" height={vs(55)} width={vs(25)} />
          <Text variant="textRegular10" style={styles.white}>{`Expires on ${club.gift_expiry_date}`}</Text>
        </View>
      )}
    </Touchable>
  );
}
