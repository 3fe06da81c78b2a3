import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { Timer, type TimerProps } from '#/ui/organisms/Timer/Timer';
import { type Tag, Tags } from '../Tags/Tags';
import { ImageCardStyles } from './ImageCardStyles';
import { getPositionStyle } from './pillPosition';

export type PillProps = {
  isInViewport?: boolean;
  /** A countdown to `timerEndDate`, in view only. */
  showTimer?: boolean;
  timerEndDate?: TimerProps['endDate'];
  showDropsIn?: boolean;
  showEnds?: boolean;
  showDay?: string;
  /** They take turns with the countdown. */
  tags?: readonly Tag[];
  /** Tags without a countdown. */
  showTagsOnly?: boolean;
  /** Goes over all of the countdown's other inputs. */
  timerProps?: TimerProps;
};

/** What is special about a tile, near its lower right corner. */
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
