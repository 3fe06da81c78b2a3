/*
 * Shows a toast for as long as the slice holds a redemption, and clears that redemption when the
 * toast hides.
 */
import { useAppDispatch, useAppSelector } from '#/core/store';
import { SuccessToast } from '#/features/coupons/components/SuccessToast';
import { setRedeemSuccessResponse } from '../giftCardSlice';

/** Confirms a redemption. Belongs at the root of a screen. */
export function GiftCardRedeemSuccessToast() {
  const dispatch = useAppDispatch();
  // Lives in the store, so the form that redeemed the card may be gone by the time this shows.
  const redemption = useAppSelector((state) => state.giftCard.redeemSuccessResponse);
  if (!redemption) return null;
  return (
    <SuccessToast
      label="Gift Card Redeemed"
      subject="Gift Card"
      outcome="Redeemed"
      headline={`₹${redemption.amount} Added to wallet`}
      headlineVariant="textBold16"
      footnote="Shop now"
      duration={5000}
      onHide={() => dispatch(setRedeemSuccessResponse(null))}
    />
  );
}
