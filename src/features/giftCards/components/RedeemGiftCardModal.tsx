/*
 * Puts the redeem form into a bottom sheet whose open state belongs to the parent.
 */
import { ms } from '#/core/theme';
import { AnimatedBottomSheet } from '#/ui';
import { GiftCardRedeemForm } from './GiftCardRedeemForm';

type Props = {
  isOpen: boolean;
  close: () => void;
  /** Called after a redemption, once the sheet is closed. */
  closeCouponModal?: () => void;
};

export function RedeemGiftCardModal({ isOpen, close, closeCouponModal }: Props) {
  return (
    <AnimatedBottomSheet
      isOpen={isOpen}
      backdropOnPress={close}
      height={ms(400)}
      needKeyboardHeight={false}
      needHeightTransition={false}
    >
      <GiftCardRedeemForm
        fromModal
        successCallback={() => {
          // Runs only if the form is still mounted when the redemption succeeds; this sheet closes
          // before the one beneath it.
          close();
          closeCouponModal?.();
        }}
      />
    </AnimatedBottomSheet>
  );
}
