/*
 * Draws numbered circles joined by lines, with a row of captions laid over them. When the current
 * step changes, the line leading to it shows a progress bar first. That bar's callback records the
 * step as filled, and the next render lights both the line and the circle. The caller owns the
 * current step; the component remembers just which step has finished filling.
 */
import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { usePalette } from '#/core/store';
import { ProgressBar } from '../ProgressBar/ProgressBar';
import { Text } from '../Text/Text';
import { CheckoutProgressBarStyles } from './TrackProgressBarStyles';

/**
 * `value` is the printed number, the React key and the position compared when choosing the line to
 * fill. Lighting goes by array index, so values should run 1, 2, 3 in order.
 */
export type Step = { text: string; value: number };

export type TrackProgressBarProps = {
  /**
   * Sets the spoken total and where the lines stop, so it should equal the length of a custom
   * `data`.
   */
  totalSteps?: number;
  currentStep?: number;
  data?: readonly Step[];
  containerStyle?: StyleProp<ViewStyle>;
};

const numbered = (count: number): Step[] =>
  Array.from({ length: count }, (_, index) => ({ text: '', value: index + 1 }));

/** Row of numbered steps. The line to the current step fills before that step is highlighted. */
export function TrackProgressBar({
  totalSteps = 3,
  currentStep = 1,
  data = numbered(totalSteps),
  containerStyle,
}: TrackProgressBarProps) {
  const styles = CheckoutProgressBarStyles(usePalette());
  // Undefined until a line has filled. The reset below runs during render and is guarded against
  // undefined, so it settles after one extra render.
  const [filledStep, setFilledStep] = useState<number>();
  // A step that is shown again fills its line again.
  if (filledStep !== undefined && filledStep !== currentStep) setFilledStep(undefined);

  const isFilled = filledStep === currentStep;
  // With `currentStep` 2, index 0 is lit at once and index 1 waits for `isFilled`. A line is lit
  // together with the circle it leads to, hence `index + 1` for lines.
  const isLit = (index: number) =>
    index === 0 || index < currentStep - 1 || (index === currentStep - 1 && isFilled);

  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={`Step ${currentStep} of ${totalSteps}`}
      style={[styles.container, containerStyle]}
    >
      {data.map(({ value }, index) => (
        <View key={value} style={styles.step}>
          <View style={[styles.circle, isLit(index) && styles.litCircle]}>
            <Text
              allowFontScaling={false}
              variant="textRegular12"
              style={[styles.number, isLit(index) && styles.litNumber]}
            >
              {value}
            </Text>
          </View>
          {index + 1 < totalSteps && (
            <View style={[styles.line, isLit(index + 1) && styles.passedLine]}>
              {currentStep === value + 1 && !isFilled && (
                <View style={styles.filling}>
                  <ProgressBar inCheckout callback={() => setFilledStep(currentStep)} />
                </View>
              )}
            </View>
          )}
        </View>
      ))}
      <View style={styles.labels}>
        {data.map(({ text, value }) => (
          <Text isTight key={value} variant="textRegular8" style={styles.label}>
            {text}
          </Text>
        ))}
      </View>
    </View>
  );
}
