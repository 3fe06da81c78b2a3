/*
 * Draws a row of ten numbered circles that act as one radio group, with a caption at each end. It
 * holds no state: a tap reports the score, and the circles change when the parent passes it back
 * as `value`.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { Text, Touchable } from '#/ui';
import { npsStyles } from './NpsStyles';

/**
 * Starts at 1, which leaves 0 free to mean that no score is chosen.
 */
const scores = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

/**
 * With `value` 7, circles 1 to 7 are filled but just the radio for 7 is checked. With 0, nothing
 * is filled or checked.
 */
type RatingScaleProps = { label: string; value: number; onChange: (score: number) => void };

/** Scores from 1 to 10, filled up to `value`. */
export function RatingScale({ label, value, onChange }: RatingScaleProps) {
  const styles = npsStyles(usePalette());
  return (
    <View>
      <View role="radiogroup" aria-label={label} style={styles.scale}>
        {scores.map((score) => (
          <Touchable
            key={score}
            accessibilityRole="radio"
            accessibilityLabel={`${score} out of 10`}
            aria-checked={score === value}
            style={styles.score}
            onPress={() => onChange(score)}
          >
            <View style={[styles.circle, score <= value && styles.filled]}>
              <Text
                allowFontScaling={false}
                variant="textRegular12"
                style={score <= value && styles.onFilled}
              >
                {score}
              </Text>
            </View>
          </Touchable>
        ))}
      </View>
      <View style={styles.ends}>
        <Text variant="textLight12">Not likely</Text>
        <Text variant="textLight12">Very likely</Text>
      </View>
    </View>
  );
}
