import dayjs from 'dayjs';
import { callCleverTap } from '#/core/analytics';
import { getRemoteConfigData } from '#/core/remoteConfig';
import { dispatchAndWait, useAppStore } from '#/core/store';
import { marketingProfile } from '#/features/account/marketingProfile';
import { refusalMessage } from '#/net';
import { showAlert } from '#/platform/showAlert';
import { fetchActivateUserX } from './queltoXHistorySlice';

export const getXMembershipEndMonths = () => Number(getRemoteConfigData('X_Membership_End_Months')) || 12;

/**
 * Returns a function that joins the club, reports a failure itself, and resolves to whether the shopper joined. The caller
 * then fetches the wallet, which comes with the new status and coins.
 */
export function useJoinClub() {
  const { dispatch, getState } = useAppStore();
  return async () => {
    const jwtToken = getState().login.loginAccessToken;
    const outcome = await dispatchAndWait(dispatch, fetchActivateUserX({ jwtToken }));
    if (outcome.status === 'failure') {
      const reason = refusalMessage(outcome.error) ?? 'Please check your connection and try again.';
      showAlert('Could not join QUELTOX', reason);
    }
    if (outcome.status !== 'success') return false;

    const { customerData } = getState().profileUpdate;
    callCleverTap((kit) =>
      kit.profileSet({
        ...(customerData && marketingProfile(customerData)),
        'X-Membership': true,
        'X-Membership-End-Date': dayjs().add(getXMembershipEndMonths(), 'month').toDate(),
      }),
    );
    return true;
  };
}
