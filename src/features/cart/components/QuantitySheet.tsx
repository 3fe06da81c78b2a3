import { type Ref, useImperativeHandle, useState } from 'react';
import { QuantityModal } from '#/ui';

type OnPick = (quantity: number) => void;

export type QuantitySheetHandle = { open: (quantity: number, onPick: OnPick) => void };

/** Opened through its ref, so that opening and closing it does not re-render the bag. */
export function QuantitySheet({ ref }: { ref: Ref<QuantitySheetHandle> }) {
  const [shown, setShown] = useState<{ quantity: number; onPick: OnPick }>();
  useImperativeHandle(ref, () => ({ open: (quantity, onPick) => setShown({ quantity, onPick }) }));
  return (
    <QuantityModal
      showModal={!!shown}
      defaultValue={shown?.quantity}
      callback={(quantity) => shown?.onPick(quantity)}
      closeModal={() => setShown(undefined)}
    />
  );
}
