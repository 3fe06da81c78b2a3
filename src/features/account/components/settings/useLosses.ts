import { useEffect, useState } from 'react';
import { useAppSelector, useAppStore } from '#/core/store';
import { formatRupees } from '#/core/utils/prices';
import { fetchWalletBalance } from '#/features/cart/cartSlice';
import { useCreatorRegistrationStatus } from '#/features/creatorOnboarding/useCreatorRegistrationStatus';
import { getGigAnalyticsApi } from '#/features/creators/analyticsApi';
import { logFailure } from '#/net';

/** Whether a creator has, or is working for, money that was not redeemed. Until the services deny it, he may have. */
function useCreatorEarnings() {
  const { getState } = useAppStore();
  const isCreator = useCreatorRegistrationStatus().status === 'approved';
  const [hasNone, setHasNone] = useState(false);
  useEffect(() => {
    const { creatorRegistration, login } = getState();
    if (!isCreator) return;
    const { creatorId } = creatorRegistration;
    getGigAnalyticsApi.getCreatorAnalyticsMetrics({ creatorId, jwtToken: login.loginAccessToken }).then(
      ({ redeemableEarnings, inProgressGigs }) => setHasNone(!redeemableEarnings && !inProgressGigs),
      (error) => logFailure('creator earnings', error),
    );
  }, [getState, isCreator]);
  return isCreator && !hasNone;
}

/** The money that would be lost with the account, a sentence for each kind. */
export function useLosses() {
  const { dispatch } = useAppStore();
  const jwtToken = useAppSelector((state) => state.login.loginAccessToken);
  const wallet = useAppSelector((state) => state.cart.walletBalance);
  const hasEarnings = useCreatorEarnings();
  useEffect(() => {
    if (jwtToken) dispatch(fetchWalletBalance({ jwtToken }));
  }, [dispatch, jwtToken]);
  return [
    ...(wallet > 0 ? [`You will lose the ${formatRupees(wallet)} in your wallet.`] : []),
    ...(hasEarnings ? ['You will lose the creator earnings that you have not redeemed.'] : []),
  ];
}
