import { useEffect, useState } from 'react';
import { dispatchAndWait, type TaskTools, useAppStore } from '#/core/store';
import { formatRupees } from '#/core/utils/prices';
import { waitFor } from '#/core/utils/waitFor';
import { fetchWalletBalance } from '#/features/cart/cartSlice';
import { getCreatorRegistrationStatus } from '#/features/creatorOnboarding/creatorRegistrationApi';
import { getGigAnalyticsApi } from '#/features/creators/analyticsApi';
import { logFailure } from '#/net';

async function walletMoney({ dispatch, getState }: TaskTools) {
  const jwtToken = getState().login.loginAccessToken;
  const outcome = await dispatchAndWait(dispatch, fetchWalletBalance({ jwtToken }));
  if (outcome.status === 'failure') throw outcome.error;
  return getState().cart.walletBalance;
}

/** Gigs under way count, too: a shared link earns until its gig ends. */
async function hasCreatorEarnings({ getState }: TaskTools) {
  const jwtToken = getState().login.loginAccessToken;
  const creator = await getCreatorRegistrationStatus(jwtToken);
  if (creator?.status !== 'approved') return false;
  const request = { creatorId: creator.id, jwtToken };
  const { redeemableEarnings, inProgressGigs } = await getGigAnalyticsApi.getCreatorAnalyticsMetrics(request);
  return redeemableEarnings > 0 || inProgressGigs > 0;
}

/** The answer, or `otherwise` if the services fail or hang. */
async function answerOr<Answer>(otherwise: Answer, asking: Promise<Answer>) {
  let answer = otherwise;
  const answering = asking.then(
    (given) => {
      answer = given;
    },
    (error) => logFailure('account money', error),
  );
  await waitFor(answering, 5);
  return answer;
}

async function findLosses(store: TaskTools) {
  const [wallet, hasEarnings] = await Promise.all([
    answerOr<number | undefined>(undefined, walletMoney(store)),
    answerOr(true, hasCreatorEarnings(store)),
  ]);
  const money = wallet === undefined ? 'any money' : `the ${formatRupees(wallet)}`;
  return [
    ...(wallet === 0 ? [] : [`You will lose ${money} in your wallet.`]),
    ...(hasEarnings ? ['You will lose any creator earnings that you have not redeemed.'] : []),
  ];
}

/** The money that goes with the account, a sentence for each kind. It is asked for whenever `isOpen` turns true. */
export function useLosses(isOpen = false) {
  const store = useAppStore();
  const [losses, setLosses] = useState<string[]>([]);
  const [isAsking, setAsking] = useState(false);

  useEffect(() => {
    if (!isOpen) return;
    let isCurrent = true;
    setAsking(true);
    findLosses(store).then((found) => {
      if (!isCurrent) return;
      setLosses(found);
      setAsking(false);
    });
    return () => {
      isCurrent = false;
    };
  }, [store, isOpen]);
  return { losses, isAsking };
}
