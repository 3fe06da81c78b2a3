/*
 * Shows the next gifts of the order streak and the collected ones, with a link to the terms below.
 * On opening, `isStale` weighs the stored streak against the club status, and `fetchStreak`
 * requests both if needed; a return to the screen checks the `callStreaksInfoApi` flag alone. The
 * requests are not awaited: their progress comes back through the store, and `renderGifts` picks
 * the content from it. The single `sheet` value decides which sheet is open and whether the header
 * gets its overlay.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { onScreenFocus } from '#/core/navigation';
import { type RootState, type TaskTools, useAppSelector, useAppStore, usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { fetchWalletBalance } from '#/features/cart/cartSlice';
import { LoadFailed, NavHeader, Text, Touchable } from '#/ui';
import { CollectedGiftSheet } from '../components/CollectedGiftSheet';
import { CollectedGifts, MilestoneCards, StreaksInfoLoading } from '../components/StreakGifts';
import { StreaksInfoStyles } from '../components/StreaksInfoStyles';
import { StreakTermsSheet } from '../components/StreakTermsSheet';
import { callStreaksInfo, fetchStreaksInfo, fetchStreaksInfoTAndC } from '../streaksInfoSlice';
import type { StreakOrder } from '../types';

/** A delivery advances the streak on the server, so a mismatch with the club status also means stale data. */
const isStale = ({ streaksInfo: streak, cart: { xEligibility: club } }: RootState) =>
  streak.callStreaksInfoApi ||
  !streak.streaksItemInfo.length ||
  streak.currentStreakCount !== club.streak_count ||
  streak.streakGiftEligibility !== club.gift_eligibility;

/** The cards read the streak and the club status, so both are fetched. */
function fetchStreak({ dispatch, getState }: TaskTools) {
  const jwtToken = getState().login.loginAccessToken;
  dispatch(fetchStreaksInfo({ jwtToken }));
  // Cleared when the fetch starts and not when it ends, so a focus event in the meantime does not
  // start a second one.
  dispatch(callStreaksInfo(false));
  dispatch(fetchWalletBalance({ jwtToken }));
}

/** The next gifts of the member's order streak, and those already collected. */
export function StreaksInfo() {
  const styles = StreaksInfoStyles(usePalette());
  const store = useAppStore();
  const navigation = useNavigation();
  const orders = useAppSelector((state) => state.streaksInfo.streaksItemInfo);
  const isLoading = useAppSelector((state) => state.streaksInfo.streaksInfoLoading);
  const hasFailed = useAppSelector((state) => state.streaksInfo.hasStreaksInfoFailed);
  // One value for both sheets, so they cannot be open together: undefined for none, 'rules' for
  // the terms, or the order whose gift is shown.
  const [sheet, setSheet] = useState<'rules' | StreakOrder>();
  const close = () => setSheet(undefined);

  // A layout effect, so the fetch is dispatched before the screen is painted with old gifts.
  // `fetchStreak` clears the flag, so the focus check below does not load again after it.
  useLayoutEffect(() => {
    if (isStale(store.getState())) fetchStreak(store);
  }, [store]);
  // The screen stays mounted while the shopper orders a gift that was picked from it.
  onScreenFocus(() => {
    // Narrower than `isStale` on purpose of cost: an empty order list counts as stale there, and
    // would cause a fetch at every return to the screen.
    if (store.getState().streaksInfo.callStreaksInfoApi) fetchStreak(store);
  });

  // The navigator renders the header, so a change of `sheet` reaches it only when the options are
  // set again; hence `sheet` among the dependencies.
  useLayoutEffect(() => {
    navigation.setOptions({
      header: () => (
        <NavHeader
          headerTitle={stringConstants.winGifts}
          headerRight={false}
          modalOverlay={!!sheet}
          callback={() => setSheet(undefined)}
        />
      ),
    });
  }, [navigation, sheet]);

  function showRules() {
    // The terms are loaded on demand and then kept in the store. While the list is empty, each
    // press requests them again.
    if (!store.getState().streaksInfo.streaksTAndC.length) store.dispatch(fetchStreaksInfoTAndC());
    addFirebaseEvent(eventName.streaks_view_tAndc);
    setSheet('rules');
  }

  // Loading comes before failure, so a retry shows the placeholder and not the old error, and
  // gifts already in the store stay hidden in both cases.
  function renderGifts() {
    if (isLoading) return <StreaksInfoLoading />;
    if (hasFailed)
      return <LoadFailed message="We could not load your gifts." onRetry={() => fetchStreak(store)} />;
    return (
      <>
        <MilestoneCards />
        {orders.length > 0 && <CollectedGifts orders={orders} onOpen={setSheet} />}
      </>
    );
  }

  return (
    <View style={styles.container}>
      <View style={styles.strip}>
        <Text variant="textRegular12" style={styles.stripText}>
          {stringConstants.winFreeGifts}
        </Text>
      </View>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {renderGifts()}
      </ScrollView>
      <Touchable
        accessibilityLabel={stringConstants.termsAndConditions}
        onPress={showRules}
        style={styles.rulesLink}
      >
        <Text variant="textRegular14" style={styles.underlined}>
          {stringConstants.termsAndConditions}
        </Text>
      </Touchable>
      <StreakTermsSheet isOpen={sheet === 'rules'} onClose={close} />
      <CollectedGiftSheet order={sheet === 'rules' ? undefined : sheet} onClose={close} />
    </View>
  );
}
