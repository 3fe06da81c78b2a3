import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { addClevertapEvent, addFirebaseEvent, eventName } from '#/core/analytics';
import { dispatchAndWait, useAppDispatch, useAppSelector, useAppStore, usePalette } from '#/core/store';
import { ms } from '#/core/theme';
import { ProfileSuccessToast } from '#/features/account/components/profile/ProfileSuccessToast';
import { resetMembershipOnVideoUnmount, resetMembershipStatus } from '#/features/club/queltoXHistorySlice';
import { useJoinClub } from '#/features/club/useJoinClub';
import { SvgIcon, Text, TextButton, Tooltip, Touchable } from '#/ui';
import { useInFront } from '#/ui/hooks/useInFront';
import { changeBag } from '../bagChanges';
import { fetchWalletBalance, setAreCoinsApplied } from '../cartSlice';
import { selectCartTotals } from '../prices';
import { cartStyles } from './cartStyles';

/** Invites an eligible shopper into the club. After joining here, their coins are applied once, without a tap. */
export function JoinClub() {
  const palette = usePalette();
  const styles = cartStyles(palette);
  const store = useAppStore();
  const { dispatch, getState } = store;
  const joinClub = useJoinClub();
  const club = useAppSelector((state) => state.cart.xEligibility);
  const isJoining = useAppSelector((state) => state.queltoXHistory.memberShipLoading);
  const hasUsableCoins = useAppSelector((state) => selectCartTotals(state).usableXCoins > 0);
  const isSaving = useAppSelector((state) => selectCartTotals(state).payableByCoins >= club.welcome_coins);
  const canJoin = club.is_eligible && !club.is_active;
  const [isHintShown, setHintShown] = useState(canJoin);
  const [autoApplyCoins, setAutoApplyCoins] = useState(false);

  useEffect(() => {
    if (!autoApplyCoins || !hasUsableCoins) return;
    setAutoApplyCoins(false);
    dispatch(setAreCoinsApplied(true));
    addFirebaseEvent(eventName.cart_redeem_x_coins);
  }, [dispatch, autoApplyCoins, hasUsableCoins]);

  async function join() {
    if (isJoining) return;
    addFirebaseEvent(eventName.cart_tap_join_x);
    addClevertapEvent(eventName.cart_tap_join_x, {});
    // An order waits for the coins, too: they are what the shopper joins for.
    await changeBag(store, async () => {
      if (!(await joinClub())) {
        // Only the response can be lost. Without a membership, there are no coins to apply.
        setAutoApplyCoins(true);
        return false;
      }
      await dispatchAndWait(dispatch, fetchWalletBalance({ jwtToken: getState().login.loginAccessToken }));
      // If that response is lost, the next one can come while another screen covers the bag.
      dispatch(setAreCoinsApplied(true));
      if (selectCartTotals(getState()).usableXCoins > 0) addFirebaseEvent(eventName.cart_redeem_x_coins);
      else setAutoApplyCoins(true);
      return true;
    });
  }

  if (!canJoin) return null;
  return (
    <Tooltip
      content="Join for free and unlock exclusive perks"
      placement="bottom"
      position="right"
      autoShow={isHintShown}
      callback={() => setHintShown(false)}
    >
      <Touchable accessible={false} accessibilityRole="none" tabIndex={-1} onPress={join} style={styles.join}>
        <SvgIcon name="QueltoXSvg" width={ms(24)} height={ms(24)} />
        <View style={styles.joinText}>
          <Text variant="textRegular12" style={styles.black}>
            Become a X member and{' '}
            <Text variant="textBold12" style={styles.black}>
              {isSaving ? `save ₹${club.welcome_coins}` : `get ₹${club.welcome_coins} in coins`}
            </Text>
            {isSaving && ' on this order'}
          </Text>
        </View>
        <TextButton
          variant="contained"
          title={isJoining ? '' : 'JOIN X'}
          accessibilityLabel="JOIN X"
          titleVariant="textBold12"
          color={palette.black}
          textColor={palette.white}
          showDotLoader={isJoining}
          showShimmer={!isJoining}
          darkShimmer
          shimmerWidth={styles.giftButton.width}
          shimmerHeight={styles.giftButton.height}
          hitSlop={8}
          onPress={join}
          style={styles.giftButton}
        />
      </Touchable>
    </Tooltip>
  );
}

export function NewMemberToast() {
  const dispatch = useAppDispatch();
  const isInFront = useInFront();
  const hasJoined = useAppSelector((state) => state.queltoXHistory.membershipSuccess);
  function close() {
    dispatch(resetMembershipStatus());
    dispatch(resetMembershipOnVideoUnmount());
  }
  return hasJoined && isInFront && <ProfileSuccessToast showConfetti handleSetShowConfetti={close} />;
}
