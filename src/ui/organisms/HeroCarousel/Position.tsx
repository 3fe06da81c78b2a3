import { type Ref, useImperativeHandle, useState } from 'react';
import { PositionMarks, type PositionMarksProps } from './PositionMarks';
import { useAutoAdvance } from './useAutoAdvance';

export type PositionHandle = {
  /** Nothing moves by itself while a finger or a mouse is on the carousel. */
  hold: (isHeld: boolean) => void;
};

type PositionProps = Omit<PositionMarksProps, 'period'> & {
  /** The slide in view has had its time. */
  onAdvance: () => void;
  isHidden: boolean;
  ref?: Ref<PositionHandle>;
};

/** Moves the carousel on and shows where it is. It stands apart so that a touch draws no slides again. */
export function Position({ onAdvance, isHidden, isPaused, ref, ...marks }: PositionProps) {
  const [isHeld, setHeld] = useState(false);
  useImperativeHandle(ref, () => ({ hold: setHeld }), []);
  const isEmpty = !marks.slides.length;
  const isRunning = marks.autoPlay && !isPaused && !isHeld && !isEmpty;
  const period = useAutoAdvance(isRunning, marks.index, onAdvance);
  return isHidden || isEmpty ? null : <PositionMarks {...marks} isPaused={!isRunning} period={period} />;
}
