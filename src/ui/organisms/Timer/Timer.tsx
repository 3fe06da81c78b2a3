import { useEffect, useState } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { type Moment, type TimeLeft, useCountDown } from '#/core/hooks/useCountDown';
import { useLatest } from '#/core/hooks/useLatest';
import { useOnReached } from '#/core/hooks/useOnReached';
import { usePalette } from '#/core/store';
import type { TextVariant } from '#/core/theme';
import { DateType } from '#/features/home/types';
import { Text } from '#/ui/atoms/Text/Text';
import { useInFrontDeferred } from '#/ui/hooks/useInFront';
import { useTurns } from '#/ui/hooks/useTurns';
import type { Tag } from '#/ui/molecules/Tags/Tags';
import { Count } from './Count';
import { TimerStyles } from './TimerStyles';

export type TimerProps = {
  endDate?: Moment;
  /** Shows total hours instead of days and hours. */
  showOnlyHrs?: boolean;
  dateType?: DateType;
  /** Counts down to a drop and hides the tags. */
  showDropsIn?: boolean;
  showEnds?: boolean;
  /** Text such as "tomorrow", shown instead of the digits. */
  showDay?: string;
  /** Alternate with the countdown. */
  tags?: readonly Tag[];
  /** The larger pill of the home carousel. */
  isHomeCarousal?: boolean;
  /** Uses the narrow pill with inverted colours. */
  removebackground?: boolean;
  /** Keeps the default colours on the narrow pill. */
  flipBckColor?: boolean;
  timerVariant?: TextVariant;
  containerStyle?: StyleProp<ViewStyle>;
  timerTextStyle?: StyleProp<TextStyle>;
  /** Called once per end date, when it is reached. */
  onTimerComplete?: () => void;
};

function labelOf({ showDay, showDropsIn, dateType, showEnds }: TimerProps) {
  if (showDay) return showDropsIn ? 'Dropping' : 'Launching';
  if (showDropsIn) return 'Drops In';
  if (dateType === DateType.START_DATE) return 'Starts In';
  return dateType === DateType.END_DATE || showEnds ? 'Ends In' : '';
}

const isZero = ({ days = '00', hours, minutes, seconds }: TimeLeft) =>
  [days, hours, minutes, seconds].every((part) => part === '00');

const fadeTime = 300;
const fading = { transitionProperty: 'opacity', transitionDuration: fadeTime } as const;

/** Countdown pill that alternates with optional tags. */
export function Timer(props: TimerProps) {
  const {
    endDate,
    showOnlyHrs = false,
    showDropsIn = false,
    showDay,
    tags = [],
    isHomeCarousal = false,
    removebackground = false,
    flipBckColor = false,
    timerVariant,
    containerStyle,
    timerTextStyle,
    onTimerComplete,
  } = props;
  const styles = TimerStyles(usePalette());
  // The narrow pill has no room for days.
  const left = useCountDown(endDate, showOnlyHrs || removebackground, useInFrontDeferred());
  const isOver = !showDay && isZero(left);
  const tagCount = showDropsIn || showDay || isOver ? 0 : tags.length;
  const { turn, isFading } = useTurns(tagCount + 1, fadeTime);

  const complete = useLatest(onTimerComplete);
  const end = showDay ? undefined : new Date(endDate ?? 0).getTime() || 0;
  // The digits already show zero during the last second, so completion uses the timestamp instead.
  useOnReached(end, onTimerComplete);
  const [mountedAt] = useState(Date.now);
  useEffect(() => {
    if (end !== undefined && end <= mountedAt) complete.current?.();
  }, [end, mountedAt, complete]);

  if (isOver) return null;

  const isLight = removebackground && !flipBckColor;
  const small = removebackground ? 'textBold9' : 'textBold8';
  const variant = isHomeCarousal ? 'textBold10' : small;
  const text = [styles.text, isLight && styles.textOnLight];
  const tag = turn < tagCount ? tags[turn] : undefined;

  return (
    <View
      style={[
        styles.pill,
        isHomeCarousal && styles.large,
        !isHomeCarousal && removebackground && styles.narrow,
        isLight && styles.light,
        containerStyle,
      ]}
    >
      <Animated.View style={[fading, { opacity: isFading ? 0 : 1 }]}>
        {tag === undefined && (
          <Count
            label={labelOf(props)}
            labelVariant={isHomeCarousal ? 'textLight10' : 'textRegular8'}
            left={left}
            day={showDay}
            variant={timerVariant ?? variant}
            style={[text, timerTextStyle]}
          />
        )}
        {typeof tag === 'string' ? (
          <Text allowFontScaling={false} variant={variant} numberOfLines={1} style={text}>
            {tag}
          </Text>
        ) : (
          tag
        )}
      </Animated.View>
    </View>
  );
}
