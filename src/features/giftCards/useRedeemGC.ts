import { useEffect, useState } from 'react';
import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { useAppStore } from '#/core/store';
import { fetchWalletBalance } from '#/features/cart/cartSlice';
import { isRefusal, logFailure, refusalMessage } from '#/net';
import { giftCardApi } from './giftCardApi';
import { setRedeemSuccessResponse } from './giftCardSlice';
import { giftCardTexts } from './giftCardTexts';
import { validateRedeemGiftCard } from './giftCardValidation';
import { askToSignIn, useSignInPrompt } from './useSignInPrompt';

const errorTime = 3000;

/** Redeems a card into the wallet and raises the success toast. Asks a guest to sign in. */
export function useRedeemGC(onRedeemed: () => void) {
  const { dispatch, getState } = useAppStore();
  // An object, so that a repeated message restarts the timer.
  const [error, setError] = useState<{ text: string }>();
  useSignInPrompt();

  useEffect(() => {
    if (!error) return;
    const timer = setTimeout(() => setError(undefined), errorTime);
    return () => clearTimeout(timer);
  }, [error]);

  const [redeemGiftCard, loading] = useSingleFlight(
    async (gift_card_number: string, gift_card_pin: string) => {
      const check = validateRedeemGiftCard(gift_card_number, gift_card_pin);
      if (check !== true) return setError({ text: check });
      const jwtToken = getState().login.loginAccessToken;
      if (!jwtToken) return dispatch(askToSignIn());

      setError(undefined);
      try {
        const redemption = await giftCardApi.redeemGiftCard({ gift_card_number, gift_card_pin }, jwtToken);
        dispatch(setRedeemSuccessResponse(redemption));
        onRedeemed();
      } catch (failure) {
        logFailure('Redeem gift card', failure);
        setError({ text: refusalMessage(failure) ?? giftCardTexts.notRedeemed });
        if (isRefusal(failure)) return;
      }
      // Also without a verdict, because the card may have been credited.
      if (getState().login.loginAccessToken === jwtToken) dispatch(fetchWalletBalance({ jwtToken }));
    },
  );

  return { redeemGiftCard, loading, error: error?.text };
}
