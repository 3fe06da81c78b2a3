import { useRef } from 'react';
import { View, type ViewProps } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { usePalette } from '#/core/store';
import { RangeSliderStyles, thumbWidth } from './RangeSliderStyles';

type Range = [low: number, high: number];

type RangeSliderProps = {
  range: Range;
  limits: Range;
  /** Values are multiples of it, and the handles never come closer. */
  step: number;
  /** Track length in points. */
  length: number;
  /** Accessibility labels of the handles. */
  labels: [low: string, high: string];
  /** Called during a drag and once on release; `end` is the value's index in the range. */
  onChange: (end: 0 | 1, value: number, isAtRest: boolean) => void;
};

/** Steps per key press or screen reader swipe, so that a large range can be crossed quickly. */
const stepsAtOnce = 20;
const directions: Record<string, 1 | -1 | undefined> = {
  ArrowRight: 1,
  ArrowUp: 1,
  ArrowLeft: -1,
  ArrowDown: -1,
};

type HandleProps = {
  value: number;
  limits: Range;
  step: number;
  pointsPerUnit: number;
  label: string;
  style: ViewProps['style'];
  onChange: (value: number, isAtRest: boolean) => void;
};

function Handle({ value, limits, step, pointsPerUnit, label, style, onChange }: HandleProps) {
  const styles = RangeSliderStyles(usePalette());
  const start = useRef(0);
  const last = useRef(value);

  const moveTo = (wanted: number, isAtRest = false) => {
    const snapped = Math.round(wanted / step) * step;
    const next = Math.min(Math.max(snapped, limits[0]), limits[1]);
    if (isAtRest || next !== last.current) onChange(next, isAtRest);
    last.current = next;
  };
  const drag = Gesture.Pan()
    .runOnJS(true)
    .minDistance(0)
    .onStart(() => {
      start.current = value;
      last.current = value;
    })
    .onUpdate(({ translationX }) => moveTo(start.current + translationX / pointsPerUnit))
    .onEnd(() => moveTo(last.current, true));
  const stepBy = (direction: 1 | -1) => moveTo(value + direction * step * stepsAtOnce, true);
  /** Keyboard support, web only. */
  const keys = {
    onKeyDown: (event: { key: string; preventDefault: () => void }) => {
      const direction = directions[event.key];
      if (!direction) return;
      event.preventDefault();
      stepBy(direction);
    },
  };

  return (
    <GestureDetector gesture={drag}>
      <View
        {...keys}
        accessible
        tabIndex={0}
        role="slider"
        accessibilityLabel={label}
        aria-valuemin={limits[0]}
        aria-valuemax={limits[1]}
        aria-valuenow={value}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) => stepBy(nativeEvent.actionName === 'increment' ? 1 : -1)}
        style={[styles.thumb, style]}
      >
        <View style={styles.marker} />
      </View>
    </GestureDetector>
  );
}

/** A track with two handles that set the ends of a range. */
export function RangeSlider({
  range: [low, high],
  limits: [min, max],
  step,
  length,
  labels,
  onChange,
}: RangeSliderProps) {
  const styles = RangeSliderStyles(usePalette());
  const pointsPerUnit = length / (max - min);
  const at = (value: number) => (value - min) * pointsPerUnit;
  const shared = { step, pointsPerUnit };
  // When both handles overlap at the right end only the low one can move, so it must be on top.
  const isLowOnTop = low > (min + max) / 2;

  return (
    <View style={[styles.container, { width: length + thumbWidth }]}>
      <View style={[styles.track, { width: length }]} />
      <View style={[styles.track, styles.chosen, { width: at(high) - at(low), marginLeft: at(low) }]} />
      <Handle
        {...shared}
        value={low}
        limits={[min, high - step]}
        label={labels[0]}
        style={{ left: at(low), zIndex: isLowOnTop ? 1 : 0 }}
        onChange={(value, isAtRest) => onChange(0, value, isAtRest)}
      />
      <Handle
        {...shared}
        value={high}
        limits={[low + step, max]}
        label={labels[1]}
        style={{ left: at(high) }}
        onChange={(value, isAtRest) => onChange(1, value, isAtRest)}
      />
    </View>
  );
}
