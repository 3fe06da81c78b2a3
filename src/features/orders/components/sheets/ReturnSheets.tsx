import { useEffect, useState } from 'react';
import { useAppDispatch } from '#/core/store';
import { clearReturnImage } from '../../orderDetailsSlice';
import {
  buildReturnRequest,
  type ReturnChoice,
  type ReturnedLine,
  type ReturnMode,
} from '../../returnRequest';
import type { PendingAction } from '../../useAfterSales';
import { CameraReturnModal } from './CameraReturnModal';
import { Exchange, Return } from './ReasonSheet';

type Props = {
  /** The open sheet. */
  mode?: ReturnMode;
  line: ReturnedLine;
  onClose: () => void;
  onConfirm: (action: PendingAction) => void;
};

/** The return and exchange sheets, with the photo sheet on top when the chosen reason needs proof. */
export function ReturnSheets({ mode, line, onClose, onConfirm }: Props) {
  const dispatch = useAppDispatch();
  const [awaitingPhoto, setAwaitingPhoto] = useState<ReturnChoice>();

  // Also when the screen closes, so that a photo never carries over to another line.
  useEffect(() => {
    if (awaitingPhoto) return () => void dispatch(clearReturnImage());
  }, [dispatch, awaitingPhoto]);

  const handOver = (choice?: ReturnChoice, photoUrl?: string) => {
    if (mode && choice) onConfirm({ type: mode, request: buildReturnRequest(line, choice, photoUrl) });
    setAwaitingPhoto(undefined);
    onClose();
  };
  const sheet = {
    productId: line.productId,
    closeModal: onClose,
    onChosen: (choice: ReturnChoice) =>
      choice.reason.collect_photos ? setAwaitingPhoto(choice) : handOver(choice),
  };

  return (
    <>
      <Return {...sheet} showModal={mode === 'return'} />
      <Exchange {...sheet} showModal={mode === 'exchange'} />
      <CameraReturnModal
        showModal={!!awaitingPhoto}
        modeType={mode ?? 'return'}
        closeModal={() => setAwaitingPhoto(undefined)}
        onConfirm={(photoUrl) => handOver(awaitingPhoto, photoUrl)}
      />
    </>
  );
}
