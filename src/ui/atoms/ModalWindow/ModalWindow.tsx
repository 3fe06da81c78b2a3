import { Modal, type ModalProps } from 'react-native';
import { useBackPress } from '#/ui/hooks/useBackPress';
import { useStillFocus } from './useStillFocus';

type ModalWindowProps = Pick<ModalProps, 'transparent' | 'animationType' | 'children'> & {
  /** Called on the back button or Escape. */
  onClose: () => void;
};

/** Covers the whole screen, wherever it is rendered. Mount it to open it. */
export function ModalWindow({ onClose, ...rest }: ModalWindowProps) {
  useBackPress(true, onClose);
  useStillFocus();
  return <Modal {...rest} onRequestClose={onClose} />;
}
