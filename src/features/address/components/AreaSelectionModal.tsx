import { setOpenMultiAreaModal } from '#/core/globalSlice';
import { useAppDispatch, useAppSelector } from '#/core/store';
import { vs } from '#/core/theme';
import { AnimatedBottomSheet } from '#/ui/molecules/AnimatedBottomSheet/AnimatedBottomSheet';
import { AreaSelection } from './AreaSelection';

/** Opens over the home screen when the pincode has several areas. Dismissing it keeps the first area. */
export function AreaSelectionModal() {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector((state) => state.global.openMultiAreaModal);
  return (
    <AnimatedBottomSheet
      isOpen={isOpen}
      height={vs(350)}
      backdropOnPress={() => dispatch(setOpenMultiAreaModal(false))}
    >
      <AreaSelection />
    </AnimatedBottomSheet>
  );
}
