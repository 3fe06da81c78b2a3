import { useEffect } from 'react';
import { View } from 'react-native';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { Confetti } from '#/features/account/components/profile/Confetti';
import { selectCartTotals } from '#/features/cart/prices';
import { FullScreen, Text, Touchable } from '#/ui';
import { setShowToast } from '../couponSlice';
import { useAppliedCode } from '../useCoupons';
import { CartCouponCardStyles } from './CartCouponCardStyles';

const toastTime = 3000;

/** Confirms an applied coupon. Belongs at the root of the bag screen. */
export function CouponSuccessToast() {
  const styles = CartCouponCardStyles(usePalette());
  const dispatch = useAppDispatch();
  const showToast = useAppSelector((state) => state.coupon.showToast);
  const saving = useAppSelector((state) => selectCartTotals(state).couponTotal);
  const code = useAppliedCode();
  const hide = () => dispatch(setShowToast(false));

  useEffect(() => {
    if (!showToast) return;
    const timer = setTimeout(() => dispatch(setShowToast(false)), toastTime);
    return () => clearTimeout(timer);
  }, [dispatch, showToast]);

  if (!showToast || !code) return null;
  return (
    <FullScreen label="Coupon applied" onBack={hide} style={styles.overlay}>
      <Touchable
        accessibilityHint="Closes this message"
        activeOpacity={1}
        onPress={hide}
        style={styles.centred}
      >
        <View accessibilityLiveRegion="polite" style={styles.toast}>
          <View style={styles.toastRow}>
            <Text variant="textBold14" style={styles.onSand}>
              {code}
            </Text>
            <Text variant="textSemiBold14" style={styles.accent}>
              Applied
            </Text>
          </View>
          <Text variant="textBold24" style={styles.onSand}>{`You saved ₹${saving}`}</Text>
          <Text variant="textRegular14" style={styles.onSand}>
            with this coupon
          </Text>
        </View>
      </Touchable>
      <Confetti />
    </FullScreen>
  );
}
