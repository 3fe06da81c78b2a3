/*
 * Draws the coupon strip of the bag and lets the shopper apply or remove a coupon there. The
 * applied code decides first, then the first available coupon, then the first unavailable one, for
 * which the missing amount or units are named. Pressing the button changes the applied coupon in
 * the store, and the strip follows from the selectors. The link below leads to the full list, or
 * to the login for a signed-out shopper.
 */
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { setShowLoginModal } from '#/core/globalSlice';
import { navigate } from '#/core/navigation';
import { useAppSelector, useAppStore, usePalette } from '#/core/store';
import { navigationRoutes, stringConstants } from '#/core/vocabulary';
import { CouponShimmers } from '#/features/cart/components/CartShimmers';
import { cartStyles } from '#/features/cart/components/cartStyles';
import { changeInSight } from '#/features/cart/seenBag';
import { SvgIcon, Text, TextButton, Touchable } from '#/ui';
import { shieldSecondTap } from '#/ui/hooks/TapShield';
import { codeToShow } from '../couponRules';
import { setAppliedCouponDetails, setShowToast } from '../couponSlice';
import type { CouponOffer } from '../types';
import { useAppliedCode, useCouponPrice, useCouponShortfall, useCoupons } from '../useCoupons';
import { CartCouponCardStyles } from './CartCouponCardStyles';

const strong = (text: string) => <Text variant="textSemiBold14">{text}</Text>;

/** Names only the minimums that the bag has not reached. */
function Shortfall({ coupon }: { coupon: CouponOffer }) {
  const { units, amount } = useCouponShortfall(coupon);
  const code = strong(coupon.code);
  // With ₹300 and 2 units missing, the text reads "Only ₹300 Away from" the code, then "Add 2 more
  // styles to get it". With 1 unit and no amount missing it is "Add 1 more style to get" and the
  // code.
  const addUnits = `Add ${units} more ${units > 1 ? 'styles' : 'style'} to get `;
  // Nothing is missing, so there is nothing to name.
  if (!amount && !units) return null;
  return amount ? (
    <Text variant="textRegular14">
      Only {strong(`₹${amount}`)} Away from {code}
      {units > 0 && `. ${addUnits}it`}
    </Text>
  ) : (
    <Text variant="textRegular14">
      {addUnits}
      {code}
    </Text>
  );
}

/** The bag's coupon strip: the applied coupon, else the best available one, else the way to the first of the list. */
export function CartCouponCard() {
  const palette = usePalette();
  const styles = CartCouponCardStyles(palette);
  const { row, rowTexts } = cartStyles(palette);
  const store = useAppStore();
  const { dispatch } = store;
  const isSignedIn = useAppSelector((state) => !!state.global.userId);
  const isLoading = useAppSelector((state) => state.coupon.loading);
  const appliedCode = codeToShow(useAppliedCode());
  const { availableCoupons, unavailableCoupons } = useCoupons();
  const best: CouponOffer | undefined = availableCoupons[0];
  // Called even when there is no best coupon, because hooks must run in the same order on every
  // render. The price is used only where a best coupon exists.
  const { price } = useCouponPrice({ coupon: best, isAvailable: true });

  function onPressApplyCoupon() {
    // "Remove" and "Apply" take each other's place.
    shieldSecondTap();
    // An empty code removes the coupon. The button is hidden when there is neither an applied code
    // nor a best coupon, so in practice this branch serves "Remove"; the check on best also
    // assures the compiler that it exists below.
    if (appliedCode || !best) return changeInSight(store, setAppliedCouponDetails({ code: '' }));
    changeInSight(store, setAppliedCouponDetails({ code: best.code }));
    dispatch(setShowToast(true));
    addFirebaseEvent(eventName.CART_APPLY_COUPON);
  }
  function openCoupons() {
    // A signed-out shopper gets the login modal instead of the list, and no view event is
    // recorded.
    if (!isSignedIn) return dispatch(setShowLoginModal({ open: true, type: 'COUPON' }));
    navigate(navigationRoutes.CouponsScreen);
    addFirebaseEvent(eventName.CART_VIEW_COUPON);
  }

  function headline() {
    // An applied coupon takes precedence, so no other offer is advertised beside it. Without any
    // coupon at all the headline stays empty and just the link remains.
    if (appliedCode) return <Text variant="textRegular14">Coupon {strong(appliedCode)} applied!</Text>;
    if (!best) return unavailableCoupons[0] && <Shortfall coupon={unavailableCoupons[0]} />;
    return (
      <Text variant="textRegular14">
        Save {strong(`₹${price}`)} with {strong(best.code)}
      </Text>
    );
  }

  // This return must stay below the hooks above, or their number would change between loading and
  // loaded renders.
  if (isLoading) return <CouponShimmers />;
  const linkColor = isSignedIn ? palette.tertiaryColor : palette.primaryText;
  return (
    <View style={row}>
      <SvgIcon name="CartCouponSvg" primaryColor={palette.primaryText} />
      <View style={rowTexts}>
        {headline()}
        <Touchable hitSlop={{ top: 14, bottom: 12 }} onPress={openCoupons} style={styles.link}>
          <Text variant={isSignedIn ? 'textRegular12' : 'textRegular14'} style={{ color: linkColor }}>
            {isSignedIn ? stringConstants.viewAllCoupons : stringConstants.loginToViewCoupons}
          </Text>
          <SvgIcon name="BorderChevronRightSvg" width={12} height={12} primaryColor={linkColor} />
        </Touchable>
      </View>
      {!!(appliedCode || best) && (
        <TextButton
          variant="text"
          uppercase
          title={appliedCode ? 'remove' : 'APPLY'}
          accessibilityLabel={appliedCode ? `Remove coupon ${appliedCode}` : `Apply coupon ${best?.code}`}
          titleVariant="textBold12"
          onPress={onPressApplyCoupon}
          style={styles.button}
        />
      )}
    </View>
  );
}
