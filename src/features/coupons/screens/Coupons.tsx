/*
 * Lists the shopper's coupons in two sections, below a field for typing a code and a row for
 * redeeming a gift card. useCoupons splits the list by what the bag qualifies for, so the sections
 * follow the cart without state of their own here. A tapped card, a typed code and the apply
 * button of the details modal all end in handleApplyCoupon, which leaves the screen and stores the
 * choice in the coupon slice. Local state only decides which modal is open and which coupon the
 * details modal describes; both modals sit outside the loading branch, so a reload does not
 * unmount them.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { goBack } from '#/core/navigation';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { roundOff } from '#/core/utils/prices';
import { stringConstants } from '#/core/vocabulary';
import { selectCartTotals } from '#/features/cart/prices';
import { RedeemGiftCardModal } from '#/features/giftCards/components/RedeemGiftCardModal';
import { LoadFailed, NavHeader, Text, TextButton } from '#/ui';
import { shieldSecondTap } from '#/ui/hooks/TapShield';
import { CouponCard } from '../components/CouponCard';
import { CouponCodeField } from '../components/CouponCodeField';
import { CouponShimmers } from '../components/CouponShimmers';
import { CouponsDetailsModal } from '../components/CouponsDetailsModal';
import { CouponsStyle } from '../components/CouponsStyle';
import { fetchCouponItem, setAppliedCouponDetails, setShowToast } from '../couponSlice';
import type { AppliedCoupon, CouponOffer } from '../types';
import { useAppliedCode, useCoupons } from '../useCoupons';

/**
 * Logs the tap before handing over to onRedeem, which in Coupons opens the redeem modal.
 */
function GiftCardRow({ onRedeem }: { onRedeem: () => void }) {
  const styles = CouponsStyle(usePalette());
  function redeem() {
    addFirebaseEvent(eventName.coupon_page_tap_gc);
    onRedeem();
  }
  return (
    <View style={styles.row}>
      <Text variant="textRegular14">Have a Gift Card?</Text>
      <TextButton
        variant="text"
        title="Add to wallet"
        titleVariant="textSemiBold14"
        titleStyle={styles.accent}
        onPress={redeem}
        style={styles.textButton}
      />
    </View>
  );
}

/**
 * Tells the shopper why the coupons may count less than the bag's total. With 2 sale units worth
 * 1200 and 1 discounted unit worth 300 it reads "3 items worth ₹1500 are not eligible".
 */
function ExcludedNote() {
  const styles = CouponsStyle(usePalette());
  const totals = useAppSelector(selectCartTotals);
  const count = totals.saleItemCount + totals.totalDiscountedItems;
  const value = roundOff(totals.totalSalePurchaseValue + totals.totalDiscountValue);
  // A count of 0 renders nothing, so the wording below only has to tell one from several.
  if (!count) return null;
  const [items, are] = count > 1 ? ['items', 'are'] : ['item', 'is'];
  return (
    <Text variant="textRegular12" style={styles.note}>
      {`Note: ${count} ${items} worth ₹${value} ${are} not eligible for coupons`}
    </Text>
  );
}

export function Coupons() {
  const styles = CouponsStyle(usePalette());
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  // After a sign-in the guest's lines are still moving, and every coupon would be judged on an empty bag.
  const isLoading = useAppSelector(
    ({ coupon, cart }) => coupon.loading || (!cart.isBagLoaded && !cart.hasBagFailed),
  );
  // A failed load adds a retry row below the sections instead of replacing them, so a code can
  // still be typed and a gift card redeemed.
  const hasFailed = useAppSelector((state) => state.coupon.hasFailed);
  const appliedCode = useAppliedCode();
  const { availableCoupons, unavailableCoupons } = useCoupons();
  // Closing the details modal only clears areTermsShown, so the last coupon stays here as its
  // data.
  const [selected, setSelected] = useState<CouponOffer>();
  const [areTermsShown, setTermsShown] = useState(false);
  const [isRedeemOpen, setRedeemOpen] = useState(false);

  function handleApplyCoupon(coupon: AppliedCoupon) {
    // A second tap, or a response that arrives after the shopper has left, must not close another screen.
    if (!navigation.isFocused()) return;
    // The focus test above depends on this step: once the screen has been left, a later call
    // returns before it can go back again.
    goBack();
    dispatch(setAppliedCouponDetails(coupon));
    dispatch(setShowToast(true));
    addFirebaseEvent(eventName.COUPON_PAGE_APPLY_COUPON);
  }
  // Tapping the coupon in force removes it, and tapping another replaces it. With "A" applied, a
  // tap on "B" applies "B" and leaves the screen, while a tap on "A" stores an empty code, stays
  // here and sets no toast.
  function toggle(code: string) {
    shieldSecondTap();
    if (code !== appliedCode) handleApplyCoupon({ code });
    else if (navigation.isFocused()) dispatch(setAppliedCouponDetails({ code: '' }));
  }

  // The comparison yields false for an empty list. A bare length would yield 0, which React Native
  // cannot render outside a Text.
  const section = (title: string, coupons: CouponOffer[], isAvailable: boolean) =>
    coupons.length > 0 && (
      <>
        <Text variant="h3" uppercase accessibilityRole="header" style={styles.sectionTitle}>
          {title}
        </Text>
        {coupons.map((coupon) => (
          <CouponCard
            key={coupon.code}
            data={coupon}
            isAvailable={isAvailable}
            onClicked={toggle}
            onPressShowDetail={() => {
              // The object itself is kept, not its code, because isAvailable for the modal is
              // found by identity in availableCoupons.
              setSelected(coupon);
              setTermsShown(true);
            }}
          />
        ))}
      </>
    );

  // The second section is titled saveMore when at least one coupon is available, and shopMore when
  // none is.
  const { availableForYou, saveMore, shopMore } = stringConstants;
  return (
    <View style={styles.screen}>
      <NavHeader headerTitle={stringConstants.coupons} headerRight={false} />
      {isLoading ? (
        <CouponShimmers />
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <CouponCodeField onApply={handleApplyCoupon} />
          <GiftCardRow onRedeem={() => setRedeemOpen(true)} />
          <ExcludedNote />
          {section(availableForYou, availableCoupons, true)}
          {section(availableCoupons.length ? saveMore : shopMore, unavailableCoupons, false)}
          {hasFailed && (
            <LoadFailed
              message="Your coupons could not be loaded."
              onRetry={() => dispatch(fetchCouponItem({ jwtToken }))}
            />
          )}
        </ScrollView>
      )}
      <CouponsDetailsModal
        showModal={areTermsShown}
        closeModal={() => setTermsShown(false)}
        couponData={selected}
        isAvailable={availableCoupons.some((coupon) => coupon === selected)}
        handleApply={(code) => handleApplyCoupon({ code })}
      />
      <RedeemGiftCardModal
        isOpen={isRedeemOpen}
        close={() => setRedeemOpen(false)}
        closeCouponModal={() => navigation.isFocused() && goBack()}
      />
    </View>
  );
}
