/*
 * Asks for a payout link, one request at a time, and shows the outcome on the result page. The
 * link is kept along with the earnings it was issued for, so the returned `payoutLink` empties by
 * itself once the earnings grow. A success also triggers a refetch of the gigs.
 */
import { useNavigation } from '@react-navigation/native';
import { isAxiosError } from 'axios';
import { useState } from 'react';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { navigate, type RouteParams } from '#/core/navigation';
import { useAppStore } from '#/core/store';
import { navigationRoutes } from '#/core/vocabulary';
import { logFailure, statusOf } from '#/net';
import { SessionEndedError } from '#/net/session';
import { showAlert } from '#/platform/showAlert';
import { gigRefusal } from './adminRequest';
import { getGigAnalyticsApi } from './analyticsApi';
import { setLoading, setRefetchGigs } from './creatorsSlice';
import { resolveCreatorId } from './resolveCreatorId';

/**
 * Either a 401 or this exact error text counts, whatever status the text comes with.
 */
const isKycPending = (failure: unknown) =>
  statusOf(failure) === 401 ||
  (isAxiosError(failure) && failure.response?.data?.error === 'Creator KYC not completed');

/** Redeems the earnings that are due. `payoutLink` is the link just issued, until `totalEarnings` grows. */
export function useRedeem(totalEarnings = 0) {
  const { dispatch, getState } = useAppStore();
  const navigation = useNavigation();
  const [issued, setIssued] = useState({ link: '', totalEarnings: 0 });

  function showResult(result: RouteParams['PayoutRedeemSuccessPage']) {
    // The answer may come after the shopper has left the screen, and must not pull them to another
    // page.
    if (navigation.isFocused()) navigate(navigationRoutes.PayoutRedeemSuccessPage, result);
  }

  const [handleRedeem] = useSingleFlight(async () => {
    const state = getState();
    dispatch(setLoading({ value: true, text: 'Generating Payout Link...' }));
    try {
      const result = await getGigAnalyticsApi.redeemPayoutLink({
        creatorId: await resolveCreatorId(state),
        jwtToken: state.login.loginAccessToken,
      });
      setIssued({ link: result.payoutLink, totalEarnings });
      showResult(result);
      dispatch(setRefetchGigs());
    } catch (failure) {
      logFailure('redeem earnings', failure);
      // Unfinished KYC opens the result page instead of an alert. An ended session gets neither.
      if (isKycPending(failure)) showResult({ kycNotCompleted: true });
      else if (!(failure instanceof SessionEndedError))
        showAlert('Error', gigRefusal(failure) ?? 'We could not get your payout link. Please try again.');
    } finally {
      dispatch(setLoading({ value: false, text: '' }));
    }
  });

  // A link issued at 500 stays while the total is 500 or less; at 620 it becomes ''.
  return { handleRedeem, payoutLink: totalEarnings > issued.totalEarnings ? '' : issued.link };
}
