import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import {
  addClevertapEvent,
  addFirebaseEvent,
  addFirebaseScreen,
  eventName,
  screenName,
} from '#/core/analytics';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { useNotifications } from '#/core/notifications/useNotifications';
import { dispatchAndWait, useAppSelector, useAppStore, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { callWalletDataOnProfile, fetchWalletBalance } from '#/features/cart/cartSlice';
import { QueltoXMembership } from '#/features/club/components/QueltoXMembership';
import { StreakTermsSheet } from '#/features/club/components/StreakTermsSheet';
import { resetMembershipOnVideoUnmount, resetMembershipStatus } from '#/features/club/queltoXHistorySlice';
import { fetchStreaksInfoTAndC } from '#/features/club/streaksInfoSlice';
import { useJoinClub } from '#/features/club/useJoinClub';
import { AnimatedBottomSheet, IconButton, Toast } from '#/ui';
import { ProfileHeader } from '../components/profile/ProfileHeader';
import { ProfilePageStyles } from '../components/profile/ProfilePageStyles';
import { ProfileRows } from '../components/profile/ProfileRows';
import { ProfileHeaderShimmer } from '../components/profile/ProfileShimmers';
import { ProfileSuccessToast } from '../components/profile/ProfileSuccessToast';
import { WelcomeVideo } from '../components/profile/WelcomeVideo';
import { DarkModeModal } from '../components/settings/DarkModeModal';
import { needCustomer } from '../needCustomer';
import { fetchProfileLandingItem, selectProfileLandingList, setHideBottomNav } from '../profileSlice';

/** "toast" is the welcome that follows no video, and leaves the tab bar in place. */
type Overlay = 'displayMode' | 'streakTerms' | 'memberCode' | 'video' | 'toastAfterVideo' | 'toast';

const withoutTabBar: (Overlay | undefined)[] = ['memberCode', 'video', 'toastAfterVideo'];

function useProfileData() {
  const store = useAppStore();
  const { dispatch, getState } = store;
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  const isWalletStale = useAppSelector((state) => state.cart.callWalletApiOnProfile);
  const { checkNotifications } = useNotifications('profile');

  useEffect(() => {
    if (!getState().profileLanding.isFetchProfileLoading) dispatch(fetchProfileLandingItem());
    if (!jwtToken) return;
    addFirebaseScreen(screenName.Profile);
    checkNotifications();
  }, [dispatch, getState, jwtToken, checkNotifications]);

  // The customer's record is requested at the app's start, which may have failed. Also runs when a retry has brought the rows.
  const hasRows = useAppSelector((state) => selectProfileLandingList(state).length > 0);
  useEffect(() => {
    if (jwtToken && hasRows) needCustomer(store);
  }, [store, jwtToken, hasRows]);

  useEffect(() => {
    if (!isWalletStale) return;
    dispatch(fetchWalletBalance({ jwtToken }));
    dispatch(callWalletDataOnProfile(false));
  }, [dispatch, jwtToken, isWalletStale]);
}

function ProfileOfSession() {
  const { dispatch, getState } = useAppStore();
  const styles = ProfilePageStyles(usePalette());
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  const isHeaderLoading = useAppSelector(({ cart }) => cart.isXEligibilityLoading && cart.isClubStatusOld);
  const video = useAppSelector((state) => state.queltoXHistory.membershipVideo);
  const [overlay, setOverlay] = useState<Overlay>();
  const [hasRefreshFailed, setRefreshFailed] = useState(false);
  const joinClub = useJoinClub();
  const close = () => setOverlay(undefined);
  useProfileData();

  const [handleActivateUser, isJoining] = useSingleFlight(async () => {
    addFirebaseEvent(eventName.profile_tap_activate_membership);
    addClevertapEvent(eventName.profile_tap_activate_membership);
    if (!(await joinClub())) return;
    dispatch(fetchWalletBalance({ jwtToken }));
    dispatch(resetMembershipStatus());
    // Another sheet can be open by now.
    setOverlay((open) => open ?? (getState().queltoXHistory.membershipVideo ? 'video' : 'toast'));
  });

  const hidesTabBar = isJoining || withoutTabBar.includes(overlay);
  useEffect(() => {
    dispatch(setHideBottomNav(hidesTabBar));
  }, [dispatch, hidesTabBar]);

  function onVideoUnmount() {
    dispatch(resetMembershipOnVideoUnmount());
    setOverlay('toastAfterVideo');
  }

  function showMemberCode() {
    addFirebaseEvent(eventName.profile_view_barcode);
    setOverlay('memberCode');
  }

  function showStreakTerms() {
    if (!getState().streaksInfo.streaksTAndC.length) dispatch(fetchStreaksInfoTAndC());
    addFirebaseEvent(eventName.profile_view_streaks_tAndc);
    setOverlay('streakTerms');
  }

  const [refreshWallet, isRefreshing] = useSingleFlight(async () => {
    const { status } = await dispatchAndWait(dispatch, fetchWalletBalance({ jwtToken }));
    setRefreshFailed(status === 'failure');
  });

  return (
    <View style={styles.container}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View>
          <ProfileHeader
            onJoin={handleActivateUser}
            onShowCode={showMemberCode}
            onShowStreakTerms={showStreakTerms}
          />
          {(isHeaderLoading || isRefreshing) && <ProfileHeaderShimmer />}
        </View>
        <ProfileRows onChooseDisplayMode={() => setOverlay('displayMode')} />
      </ScrollView>
      {!!jwtToken && (
        <IconButton
          accessibilityLabel="Refresh wallet"
          svgIconProps={{ name: svgIconsName.RefreshSvg }}
          onPress={refreshWallet}
          containerStyle={styles.refresh}
        />
      )}
      <Toast
        message="We could not refresh your wallet. Please try again."
        isVisible={hasRefreshFailed}
        onHide={() => setRefreshFailed(false)}
        duration={4000}
      />

      <DarkModeModal showModal={overlay === 'displayMode'} closeModal={close} height={vs(315)} />
      <StreakTermsSheet isOpen={overlay === 'streakTerms'} onClose={close} />
      <AnimatedBottomSheet isOpen={overlay === 'memberCode'} backdropOnPress={close} height={vs(390)}>
        <QueltoXMembership />
      </AnimatedBottomSheet>
      {overlay === 'video' && <WelcomeVideo uri={video} onEnd={onVideoUnmount} />}
      {(overlay === 'toast' || overlay === 'toastAfterVideo') && (
        <ProfileSuccessToast showConfetti handleSetShowConfetti={close} />
      )}
    </View>
  );
}

/** The tab stays mounted across sessions; the key keeps one shopper's sheets and scroll position from the next. */
export function Profile() {
  const sessionId = useAppSelector((state) => state.global.sessionId);
  return <ProfileOfSession key={sessionId} />;
}
