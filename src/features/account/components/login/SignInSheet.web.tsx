import type { ComponentProps } from 'react';
import { setShowLoginModal } from '#/core/globalSlice';
import { useAppDispatch } from '#/core/store';
import { AnimatedBottomSheet } from '#/ui';
import { deferred, Placeholder } from '#/ui/deferred.web';

function Waiting(props: ComponentProps<typeof Placeholder>) {
  const dispatch = useAppDispatch();
  return (
    <AnimatedBottomSheet
      isOpen
      backdropOnPress={() => dispatch(setShowLoginModal({ open: false, type: '' }))}
      height={300}
      needHeightTransition={false}
    >
      <Placeholder {...props} />
    </AnimatedBottomSheet>
  );
}

/** Keeps the sheet out of the first bundle. */
export const SignInSheet = deferred(async () => (await import('./LoginModal')).LoginModal, Waiting);
