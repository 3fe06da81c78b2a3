import { type Ref, useImperativeHandle, useState } from 'react';
import { PositionMarks, type PositionMarksProps } from './PositionMarks';
import { useAutoAdvance } from './useAutoAdvance';

export type PositionHandle = {
  /** Pauses auto-advance while the carousel is touched or dragged. */
  hold: (isHeld: boolean) => void;
};

type PositionProps = Omit<PositionMarksProps, 'period'> & {
  /** Called when the current slide's time has elapsed. */
  onAdvance: () => void;
  isHidden: boolean;
  ref?: Ref<PositionHandle>;
};

/**
 * Auto-advance and position indicator. A separate component, so that a touch does not rerender the slides.
 */
export function Position({ onAdvance, isHidden, isPaused, ref, ...marks }: PositionProps) {
  const [isHeld, setHeld] = useState(false);
  useImperativeHandle(ref, () => ({ hold: setHeld }), []);
  const isEmpty = !marks.slides.length;
  const isRunning = marks.autoPlay && !isPaused && !isHeld && !isEmpty;
  const period = useAutoAdvance(isRunning, marks.index, onAdvance);
  return isHidden || isEmpty ? null : <PositionMarks {...marks} isPaused={!isRunning} period={period} />;
}
