import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { Timer, type TimerProps } from '#/ui/organisms/Timer/Timer';
import { type Tag, Tags } from '../Tags/Tags';
import { ImageCardStyles } from './ImageCardStyles';
import { getPositionStyle } from './pillPosition';

export type PillProps = {
  isInViewport?: boolean;
  /** Shows a countdown to `timerEndDate` while in the viewport. */
  showTimer?: boolean;
  timerEndDate?: TimerProps['endDate'];
  showDropsIn?: boolean;
  showEnds?: boolean;
  showDay?: string;
  /** Alternate with the countdown. */
  tags?: readonly Tag[];
  /** Shows the tags even without a countdown. */
  showTagsOnly?: boolean;
  /** Overrides the other timer props. */
  timerProps?: TimerProps;
};

/** Countdown or tags at the bottom right of a tile. */
export function Pill({
  isInViewport = false,
  showTimer = false,
  timerEndDate,
  showDropsIn,
  showEnds,
  showDay,
  tags,
  showTagsOnly = false,
  timerProps,
}: PillProps) {
  const styles = ImageCardStyles(usePalette());
  const hasTimer = showTimer && !!timerEndDate && isInViewport;
  if (!hasTimer && !showTagsOnly) return null;
  return (
    <View pointerEvents="none" style={[styles.pill, getPositionStyle()]}>
      {hasTimer ? (
        <Timer
          endDate={timerEndDate}
          showDropsIn={showDropsIn}
          showEnds={showEnds}
          showDay={showDay}
          tags={tags}
          {...timerProps}
        />
      ) : (
        <Tags tags={tags} />
      )}
    </View>
  );
}
