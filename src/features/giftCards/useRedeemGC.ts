import { useSingleFlight } from '#/core/hooks/useSingleFlight';
import { useTimedMessage } from '#/core/hooks/useTimedMessage';
import { useAppStore } from '#/core/store';
import { fetchWalletBalance } from '#/features/cart/cartSlice';
import { isRefusal, logFailure, refusalMessage } from '#/net';
import { giftCardApi } from './giftCardApi';
import { setRedeemSuccessResponse } from './giftCardSlice';
import { giftCardTexts } from './giftCardTexts';
import { validateRedeemGiftCard } from './giftCardValidation';
import { askToSignIn, useSignInPrompt } from './useSignInPrompt';

/** Redeems a card into the wallet and raises the success toast. Asks a guest to sign in. */
export function useRedeemGC(onRedeemed: () => void) {
  const { dispatch, getState } = useAppStore();
  const [error, setError] = useTimedMessage();
  useSignInPrompt();

  const [redeemGiftCard, loading] = useSingleFlight(
    async (gift_card_number: string, gift_card_pin: string) => {
      const check = validateRedeemGiftCard(gift_card_number, gift_card_pin);
      if (check !== true) return setError(check);
      const jwtToken = getState().login.loginAccessToken;
      if (!jwtToken) return dispatch(askToSignIn());

      setError('');
      try {
        const redemption = await giftCardApi.redeemGiftCard({ gift_card_number, gift_card_pin }, jwtToken);
        dispatch(setRedeemSuccessResponse(redemption));
        onRedeemed();
      } catch (failure) {
        logFailure('Redeem gift card', failure);
        setError(refusalMessage(failure) ?? giftCardTexts.notRedeemed);
        if (isRefusal(failure)) return;
      }
      // Also without a verdict, because the card may have been credited.
      if (getState().login.loginAccessToken === jwtToken) dispatch(fetchWalletBalance({ jwtToken }));
    },
  );

  return { redeemGiftCard, loading, error };
}
