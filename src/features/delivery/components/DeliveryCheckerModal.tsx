/*
 * Wraps the delivery panel in a bottom sheet whose visibility is a flag in the home slice. A tap
 * on the backdrop and the panel's success callback both run the same `close`, which clears that
 * flag.
 */
import { useKeyboard } from '#/core/hooks/useKeyboard';
import { useAppDispatch, useAppSelector } from '#/core/store';
import { mvs, s, vs } from '#/core/theme';
import { isIos } from '#/core/vocabulary';
import { setOpenDeliveryPromiseModal } from '#/features/home/homeSlice';
import { AnimatedBottomSheet } from '#/ui/molecules/AnimatedBottomSheet/AnimatedBottomSheet';
import { DeliveryChecker } from './DeliveryChecker';

const rounded = { borderTopLeftRadius: mvs(16), borderTopRightRadius: mvs(16), overflow: 'hidden' } as const;

/** The home screen's sheet in which the shopper says where to deliver. */
export function DeliveryCheckerModal() {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.home.openDeliveryPromiseModal);
  // Any positive keyboard value picks the other height: 580 on iOS or 400 elsewhere, against 480
  // without a keyboard.
  const isKeyboardUp = useKeyboard() > 0;
  const close = () => dispatch(setOpenDeliveryPromiseModal(false));
  return (
    <AnimatedBottomSheet
      isOpen={isOpen}
      backdropOnPress={close}
      height={vs(isKeyboardUp ? (isIos ? 580 : 400) : 480)}
      needKeyboardHeight={false}
      needHeightTransition={false}
      containerStyle={rounded}
    >
      <DeliveryChecker showTitle modalCallback={close} containerStyle={{ marginHorizontal: s(16) }} />
    </AnimatedBottomSheet>
  );
}
